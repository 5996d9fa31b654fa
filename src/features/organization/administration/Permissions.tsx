/*
 * Shows who may do what as tables of switches, one table per group of features, with features as
 * rows and roles as columns. Permissions holds the matrix through useTenantSetting and passes it
 * down; a switch reports its cell upwards, where withPermission makes the next matrix. The feature
 * names stand in a fixed column beside a horizontal scroller with the roles, so the two are
 * separate trees that have to agree in row order and height. useColumnScroll links the scroller to
 * the arrows.
 */
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Container } from "#/components/foundation/Container";
import { Section } from "#/components/foundation/Section";
import { SkeletonList } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Switch } from "#/components/inputs/Switch";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { codedKey } from "#/i18n/keys";
import {
  type Cell,
  DEFAULT_PERMISSIONS,
  FEATURES,
  isAllowed,
  isLocked,
  type PermissionMatrix,
  ROLES,
  withPermission,
} from "./permissionMatrix";
import { SettingActions } from "./SettingActions";
import { useColumnScroll } from "./useColumnScroll";
import { useTenantSetting } from "./useTenantSetting";

const ID = "featureorganization-permissions";

/**
 * The first test is needed because typeof null is also "object".
 */
const isMatrix = (answer: unknown): answer is PermissionMatrix => !!answer && typeof answer === "object";

/** What each role of a facility may do. */
export function Permissions() {
  // One setting covers all groups, so cancel and save at the bottom act on the whole matrix and
  // not on a single table.
  const { value, isAwaited, change, onCancel, onSave } = useTenantSetting({
    path: "ehr/admin/permissions",
    defaults: DEFAULT_PERMISSIONS,
    isStored: isMatrix,
  });

  // Stands after the hook, since hooks have to run on each render in the same order. Until the
  // answer is there, no switch can be seen or pressed.
  if (isAwaited) return <SkeletonList />;
  return (
    <Container scrollEnabled id={ID} style={{ gap: space.xl }}>
      {Object.keys(FEATURES).map((group) => (
        <PermissionGroup
          key={group}
          group={group}
          matrix={value}
          onChange={(cell, allowed) => change((matrix) => withPermission(matrix, cell, allowed))}
        />
      ))}
      <SettingActions id={`${ID}-cancelsave`} onCancel={onCancel} onSave={onSave} />
    </Container>
  );
}

interface PermissionGroupProps {
  group: string;
  matrix: PermissionMatrix;
  /**
   * Receives the cell and its new state; the group itself never alters the matrix.
   */
  onChange: (cell: Cell, allowed: boolean) => void;
}

/**
 * Draws the table of one group. group must be a key of FEATURES, because the rows are read from
 * there.
 */
function PermissionGroup({ group, matrix, onChange }: PermissionGroupProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  const { isLarge } = useWindowSize();
  // Takes the column width as the measure for scrolling. ROLE_WIDTH is declared further down,
  // which works because this runs after the module has been evaluated.
  const roles = useColumnScroll(ROLE_WIDTH);
  // Shared by the header and feature rows on both sides. Its fixed height is all that keeps a
  // feature's name level with its switches, so a row that sets another height on one side would
  // shift those below it.
  const line = [styles.line, { borderBottomColor: theme.divider }];
  // Read once and mapped in both trees, so the names and the switches have the same order.
  const features = Object.keys(FEATURES[group]);
  const featureName = (feature: string) => t(codedKey("feature_organization.permissions.features", feature));
  const roleName = (role: string) => t(codedKey("feature_organization.permissions.roles", role));

  return (
    <Section
      id={`${ID}-${group}`}
      size="sm"
      titleText={t(codedKey("feature_organization.permissions.groups", group))}
    >
      <View style={styles.columns}>
        <View style={[styles.features, isLarge && styles.roomy]}>
          <View style={[line, styles.arrows]}>
            {roles.isNeeded && (
              <>
                <Arrow isBackwards label={t("ui.date_picker.previous")} onPress={roles.onBack} />
                <Arrow label={t("ui.date_picker.next")} onPress={roles.onForth} />
              </>
            )}
          </View>
          {features.map((feature) => (
            <View key={feature} style={[line, styles.feature]}>
              <Typography size="sm" family="MEDIUM" numberOfLines={3}>
                {featureName(feature)}
              </Typography>
            </View>
          ))}
        </View>
        <ScrollView horizontal {...roles.viewProps} contentContainerStyle={styles.roles}>
          {ROLES.map((role) => (
            <View key={role} role="group" aria-label={roleName(role)} style={styles.role}>
              <View style={line}>
                <Typography size="sm" family="SEMIBOLD">
                  {roleName(role)}
                </Typography>
              </View>
              {features.map((feature) => {
                // Names one switch by its three keys. A locked cell still shows its state but gets
                // no onChange, so it cannot be changed from here. The accessible label joins
                // feature and role, as the feature's name stands in the other tree, away from the
                // switch.
                const cell = { role, group, feature };
                return (
                  <View key={feature} style={line}>
                    <Switch
                      id={`permissions-${role}-${group}-${feature}`}
                      aria-label={`${featureName(feature)}, ${roleName(role)}`}
                      checked={isAllowed(matrix, cell)}
                      onChange={isLocked(cell) ? undefined : (allowed) => onChange(cell, allowed)}
                    />
                  </View>
                );
              })}
            </View>
          ))}
        </ScrollView>
      </View>
    </Section>
  );
}

interface ArrowProps {
  label: string;
  /**
   * Turns the right-pointing icon by 180 degrees, so one icon serves both directions.
   */
  isBackwards?: boolean;
  /** Absent at the end. */
  onPress?: () => void;
}

/** Tells on small windows that there are more roles than those in sight. */
const Arrow = ({ label, isBackwards = false, onPress }: ArrowProps) => (
  <Button
    type="outline"
    color="secondary"
    icon="arrow-right"
    iconContainerStyle={isBackwards && styles.turned}
    aria-label={label}
    disabled={!onPress}
    onPress={onPress}
  />
);

/**
 * The width of a role column and also the measure given to useColumnScroll; the two must stay
 * equal for a step to match a column.
 */
const ROLE_WIDTH = 130;

/**
 * Role columns start at ROLE_WIDTH and share out spare room. When they do not all fit, there is
 * none to share and they keep that width, which is when scrolling by columns matters.
 */
const styles = StyleSheet.create({
  // The names of the features stay in sight while the roles scroll.
  columns: { flexDirection: "row" },
  features: { width: 130 },
  roomy: { width: 160 },
  feature: { paddingRight: space.md },
  arrows: { flexDirection: "row", alignItems: "center", justifyContent: "flex-start", gap: space.sm },
  turned: { transform: [{ rotate: "180deg" }] },
  roles: { flexGrow: 1 },
  role: { flexGrow: 1, width: ROLE_WIDTH },
  line: { height: 68, justifyContent: "center", paddingRight: space.sm, borderBottomWidth: 0.5 },
});

/*
 * Lays out a fixed, empty screen in which pressing the lower block calls `onAdminUserDetail`.
 */
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { Typography } from "#/components/foundation/Typography";
import { Switch } from "#/components/inputs/Switch";
import { Table } from "#/components/lists/Table";
import { Icon } from "#/icons/Icon";

/** Holds the place of the operator's list of users. */
export function AdminUserList({ onAdminUserDetail }: { onAdminUserDetail: () => void }) {
  const { t } = useTranslation();
  // The callback gets no argument, so the press tells the parent that details are wanted but not
  // whose. Table, icon and badge sit inside one `Pressable` and share its label, since none of
  // them brings a text of its own.
  return (
    <View style={styles.page}>
      <Card>
        <Typography />
        <Switch aria-label={t("status")} checked={false} />
        <Button aria-label={t("users")} />
      </Card>
      <Pressable role="button" aria-label={t("user")} onPress={onAdminUserDetail}>
        <Table headerless data={[]} fields={[]} />
        <Icon name="user" />
        <Badge id="user-adminuserlist-badge" />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

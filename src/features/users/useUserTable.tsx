/*
 * Derives from a list of users the options to filter by, the texts of a user and the cells of
 * their row. Departments and names come from the same helpers throughout, so an option's value
 * equals what a row holds under its underscored key.
 */
import { useTranslation } from "react-i18next";
import { textColor } from "#/components/foundation/textColor";
import { RoleBadges } from "#/components/organization/RoleBadges";
import { staffRecord, userName, userRoles } from "#/components/organization/staffRecord";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { UserProfile } from "#/fhir/userProfile";
import { userRoleKey } from "#/i18n/keys";
import { Icon } from "#/icons/Icon";

/** What the lists of users have in common: by what they sort and filter, and the way to a user's detail. */
export function useUserTable<User extends UserProfile>(
  users: readonly User[],
  onDetail: (user: User) => void,
) {
  const { t } = useTranslation();
  const config = useConfig();
  const recordOf = useLocalized(staffRecord);
  const departmentOf = (user: User) => recordOf(user).department ?? "";
  // Keeps the first of equal texts and drops empty ones: "Lab", "", "Lab" gives just "Lab", so
  // users without a department add no blank option.
  const distinct = (texts: string[]) => [...new Set(texts)].filter(Boolean);

  return {
    departments: distinct(users.map(departmentOf)).map((name) => ({ value: name, label: name })),
    roles: distinct(users.flatMap(userRoles)).map((role) => ({ value: role, label: t(userRoleKey(role)) })),
    // Roles are given here in translation, unlike in the row, where _roles holds the untranslated
    // codes that the role options have as values.
    textsOf: (user: User) => [
      userName(user),
      departmentOf(user),
      ...userRoles(user).map((role) => t(userRoleKey(role))),
    ],
    // The underscored keys hold plain values, while role and action hold elements, which can't be
    // compared or sorted.
    rowOf: (user: User) => ({
      _name: userName(user),
      _department: departmentOf(user),
      _roles: userRoles(user),
      role: <RoleBadges id={`${user.id}`} user={user} />,
      department: departmentOf(user),
      action: (
        <Icon
          name="export-square"
          aria-label={userName(user)}
          color={textColor(config, "secondary")}
          onPress={() => onDetail(user)}
        />
      ),
    }),
  };
}

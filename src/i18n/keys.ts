/**
 * Keys of the labels of coded values, which are put together here and nowhere else. A code without a label gives
 * back its key when looked up.
 */

/** A code's label in a group of texts that are filed under codes written with underscores. */
export const codedKey = (group: string, code: string) => `${group}.${code.replaceAll("-", "_")}`;

export const claimTypeKey = (type = "") => `claim_types.${type.toLowerCase()}`;

export const offerTypeKey = (type = "") => `offer_types.${type.toLowerCase()}`;

export const resourceTypeKey = (type = "") => `resource_types.${type}`;

export const taskStatusKey = (status = "") => `task_statuses.${status}`;

export const userRoleKey = (role = "") => `user_roles.${role}`;

/** Of the regions of Cameroon. */
export const regionKey = (code: string) => `ui.address_input.regions.${code}`;

/** Of icons that can be pressed and have no text beside them. */
export const iconKey = (name: string) => `icons.${name}`;

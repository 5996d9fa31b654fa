/** Keys of the labels of coded values; a code without a label gives back its key when looked up. */
export const offerTypeKey = (type = "") => `offer_types.${type.toLowerCase()}`;

export const taskStatusKey = (status = "") => `task_statuses.${status}`;

export const userRoleKey = (role = "") => `user_roles.${role}`;

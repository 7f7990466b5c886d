/**
 * Grants at once, without asking the user.
 */
export const askTrackingPermission = async (): Promise<boolean> => true;

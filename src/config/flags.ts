/** The names of the feature flags. */
export const fpConsumerWalletFlag = 'fpConsumerWallet';
/**
 * The text is the flag's name, not the constant: `maintenanceModeFlag` stands for
 * `maintenanceMode`, so renaming the constant leaves the flag as it is.
 */
export const maintenanceModeFlag = 'maintenanceMode';
export const forceupdateFlag = 'forceupdate';
export const maintenanceLoyalty = 'maintenanceLoyalty';
export const loyaltyMaintenanceDate = 'loyaltyMaintenanceDate';
export const isNewLoyalty = 'isNewLoyalty';
export const enableHumanCheckFlag = 'enableHumanCheck';
export const enableErrorBoundary = 'enableErrorBoundary';

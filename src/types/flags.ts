/** What can be switched from outside while the app runs. */

/** A rule for one version of the app. */
export interface ForceUpdateEntry {
  /** "1.4.0.212", as the device gives it. */
  appVersion: string;
  platform: 'ios' | 'android';
  /** "force": the version may no longer be used; "info": a newer one is offered. */
  updatetype: 'force' | 'info';
  /** Shown with the offer. */
  notes?: string;
}

export interface FeatureFlags {
  fpConsumerWallet: boolean;
  isNewLoyalty: boolean;
  maintenanceMode: boolean;
  maintenanceLoyalty: boolean;
  /** When the rewards programme is back: "03/09/2025", empty as long as nobody knows. */
  loyaltyMaintenanceDate: string;
  enableHumanCheck: boolean;
  enableErrorBoundary: boolean;
  forceupdate: ForceUpdateEntry[];
}

/** Every value is a text, some of them JSON. */
export type RemoteConfiguration = Record<
  'reCaptchaScore' | 'humanCheckAllUrls' | 'humanCheckUrls' | 'apiVersionMapping' | 'orderAheadTime',
  string
>;

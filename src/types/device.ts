/** The types of `src/platform`. They are the same on phones and in the browser. */

/** Ends a subscription. */
export type Unsubscribe = () => void;

export interface Position {
  latitude: number;
  longitude: number;
}

/** The place and time of a touch, in points and milliseconds. */
export interface Tap {
  x: number;
  y: number;
  time: number;
}

export type Permission = 'granted' | 'denied' | 'undetermined';

export interface DeviceInfo {
  uniqueId: string;
  /** "1.4.0" */
  version: string;
  /** "1.4.0.212": version and build number. Update rules use this format. */
  readableVersion: string;
  bundleId: string;
  platform: 'ios' | 'android' | 'web';
  brand: string;
  manufacturer: string;
  model: string;
  systemVersion: string;
  isTablet: boolean;
}

export type AppState = 'active' | 'inactive' | 'background';

/** The data of a push message. */
export type PushData = Partial<
  Record<'title' | 'subtitle' | 'payload' | 'deepLink' | 'notificationType' | 'id' | 'vendorId', string>
>;

export interface MapRegion extends Position {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapMarker extends Position {
  id: string;
  /** The marker's label for screen readers. */
  title: string;
}

export interface PushMessage {
  data: PushData;
  notification?: { title?: string; body?: string };
  /** The id of the same message in the system's list of notifications. */
  identifier?: string;
}

/** A notification from the app itself. */
export interface LocalNotification {
  /** Replaces another notification with the same identifier. */
  identifier?: string;
  title?: string;
  subtitle?: string;
  body?: string;
  data?: PushData;
}

export interface FacebookLogin {
  token: string;
}

export interface AppleAccount {
  /** For the backend. It can be used once. */
  code: string;
  /** Apple's permanent id of the person. */
  userId: string;
  firstName: string;
  lastName: string;
}

/** What the user shares. `subject` is for mails. */
export interface ShareContent {
  message: string;
  url?: string;
  subject?: string;
}

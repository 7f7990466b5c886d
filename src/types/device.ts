/** What the modules of `platform/` hand out, the same on phones and in the browser. */

/** Ends a subscription. */
export type Unsubscribe = () => void;

export interface Position {
  latitude: number;
  longitude: number;
}

/** Where and when a finger has touched the screen, in points and milliseconds. */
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
  /** "1.4.0.212": version and build, the form in which update rules name a version */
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

/** The data record of a push message. */
export type PushData = Partial<
  Record<'title' | 'subtitle' | 'payload' | 'deepLink' | 'notificationType' | 'id' | 'vendorId', string>
>;

export interface MapRegion extends Position {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapMarker extends Position {
  id: string;
  /** What a screen reader says of the marker. */
  title: string;
}

export interface PushMessage {
  data: PushData;
  notification?: { title?: string; body?: string };
  /** Under this the system may show the message, too. */
  identifier?: string;
}

/** A notification that the app itself shows. */
export interface LocalNotification {
  /** It takes the place of another one with the same. */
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
  /** One-time code for the backend. */
  code: string;
  /** By which Apple always knows the person. */
  userId: string;
  firstName: string;
  lastName: string;
}

/** When the app's own code is looked for and taken over. */
export interface UpdatePolicy {
  checkOn: 'resume';
  installOrdinary: 'restart';
  installMandatory: 'resume';
  /** How often an update that failed to start may be tried again; the phone's update module never does. */
  retryAfterHours: number;
  retryAttempts: number;
}

/** What somebody hands on; a mail has the `subject`. */
export interface Shared {
  message: string;
  url?: string;
  subject?: string;
}

import type { Position } from '@/types/device';

/** The phone under a unit test, as far as its native modules can tell of it. */
export const phone = {
  /** None: its own switch for positions is off. */
  location: undefined as Located | undefined,
  /** What it keeps, plainly and in its secure store. */
  entries: new Map<string, string>(),
  secrets: new Map<string, string>(),
  /** Whoever holds it before their face, when it asks for its owner's; and how often it has asked. */
  holder: 'owner' as 'owner' | 'nobody',
  asked: 0,
  /** Whether its list of open apps shows nothing of this one. */
  isCovered: false,
  /** Whether a page that lay over another is still going: an iPhone shows no sheet then. */
  isTurning: false,
  /** Notifications that it shows. */
  shown: [] as object[],
};

interface Located {
  /** What it knows of its user's will; "prompt" until they were asked. */
  permission?: 'granted' | 'denied' | 'prompt';
  /** Missing when the phone never finds itself. */
  position?: Position;
}

/** Gives the phone a position. Without one it has none to tell. */
export const placePhone = (location?: Located) => {
  phone.location = location && { permission: 'granted', ...location };
};

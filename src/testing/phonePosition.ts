import type { Position } from '@/types/device';

interface Phone {
  /** What the browser knows of its user's will; "prompt" until they were asked. */
  permission?: 'granted' | 'denied' | 'prompt';
  /** Missing when the phone never finds itself. */
  position?: Position;
}

/** Gives the test's browser a position. Without a phone it has none to tell. */
export const placePhone = (phone?: Phone) => {
  const { permission: state = 'granted', position } = phone ?? {};
  const geolocation = {
    getCurrentPosition: (found: (at: { coords: Position }) => void) => position && found({ coords: position }),
  };
  const value = phone ? { geolocation, permissions: { query: async () => ({ state }) } } : {};
  Object.defineProperty(globalThis, 'navigator', { value, configurable: true });
};

import { AccessibilityInfo, type HostInstance } from 'react-native';

/**
 * The phone itself first focuses the first element of a new page or sheet, often the back button. This waits until
 * then.
 */
const COMING = 600;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Moves the screen reader to this heading. */
export const readFrom = async (heading: HostInstance, _since?: unknown) => {
  if (!(await AccessibilityInfo.isScreenReaderEnabled())) return;
  clearTimeout(timer);
  timer = setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(heading, 'focus'), COMING);
};

/** Only the browser knows which element has the focus. */
export const whereReaderIs = (): unknown => undefined;

/** Phones return the focus themselves when a sheet closes. */
export const leadBack = (_to: unknown): boolean => true;

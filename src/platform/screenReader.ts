import { AccessibilityInfo, type HostInstance } from 'react-native';

/**
 * The phone itself first focuses the first element of a new page or sheet, often the back button. This waits until
 * then.
 */
const FOCUS_DELAY = 600;

let timer: ReturnType<typeof setTimeout> | undefined;

export const focusHeading = async (heading: HostInstance, _previousFocus?: unknown) => {
  if (!(await AccessibilityInfo.isScreenReaderEnabled())) return;
  clearTimeout(timer);
  timer = setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(heading, 'focus'), FOCUS_DELAY);
};

/** Only the browser knows which element has the focus. */
export const focusedElement = (): unknown => undefined;

/** Phones return the focus themselves when a sheet closes. */
export const returnFocus = (_to: unknown): boolean => true;

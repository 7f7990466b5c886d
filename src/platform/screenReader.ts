import { AccessibilityInfo, type HostInstance } from 'react-native';

/** When a page or a sheet has come in, the phone itself goes to the first thing on it, which is often the way back. */
const COMING = 600;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Reading goes on from this heading. */
export const readFrom = async (heading: HostInstance, _since?: unknown) => {
  if (!(await AccessibilityInfo.isScreenReaderEnabled())) return;
  clearTimeout(timer);
  timer = setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(heading, 'focus'), COMING);
};

/** Only the browser tells where somebody is. */
export const whereReaderIs = (): unknown => undefined;

/** Whether they are back there; phones lead back by themselves when a sheet has gone. */
export const leadBack = (_to: unknown): boolean => true;

import { legalLinks } from '@/config/links';
import { openInApp } from '@/platform/browser';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';

export const SCREEN = eventsConstants.screenName.scan;

/** The page where questions are asked; `name` is what was pressed. */
export const contactUs = (name: string) => {
  void openInApp(legalLinks().survey);
  analyticsClick(name, SCREEN);
};

import { legalLinks } from '@/config/links';
import { openInApp } from '@/platform/browser';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';

export const SCREEN_NAME = eventsConstants.screenName.scan;

/** Opens the contact page. `name` is the pressed element, for analytics. */
export const contactUs = (name: string) => {
  void openInApp(legalLinks().survey);
  analyticsClick(name, SCREEN_NAME);
};

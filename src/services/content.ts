import { endpoints } from './endpoints';
import { get } from './ownServices';
import { howItWorks, page } from './records/content';
import { read } from './records/read';

export const qelHomePageAPI = {
  getHomePageTemplate: (locationId: string) => read(page, get(endpoints.getHomePageTemplate(locationId))),
  /** A stamp that changes with every change of the page. */
  getLastUpdated: () => get<string>(endpoints.getLastUpdated()),
  /** The promotion at the top of the menu. */
  getMenuModules: () => read(page, get(endpoints.getMenuModules())),
  getHowItWorks: () => read(howItWorks, get(endpoints.getHowItWorks())),
};

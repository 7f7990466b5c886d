import type { HomeModule, HowItWorks } from '@/types/content';
import { endpoints } from './endpoints';
import { get } from './ownServices';
import { page } from './records/content';
import { read } from './records/read';

export const qelHomePageAPI = {
  getHomePageTemplate: (token: string | undefined, locationId: string) =>
    read(page, get(endpoints.getHomePageTemplate(locationId), token)),
  getHomePageTemplateByUser: (locationId: string) => read(page, get(endpoints.getHomePageTemplate(locationId))),
  getModuleById: (moduleId: string) => get<HomeModule>(endpoints.getModuleById(moduleId)),
  /** A text that changes with every change of the page. */
  getLastUpdated: (token?: string) => get<string>(endpoints.getLastUpdated(), token),
  /** The promotion above the menu. */
  getMenuModules: (token?: string) => read(page, get(endpoints.getMenuModules(), token)),
  getHowItWorks: (token?: string) => get<HowItWorks>(endpoints.getHowItWorks(), token),
};

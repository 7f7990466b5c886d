import type { HomeModule, HomeTemplate, HowItWorks } from '@/types/content';
import { endpoints } from './endpoints';
import { get } from './ownServices';

export const qelHomePageAPI = {
  getHomePageTemplate: (token: string | undefined, locationId: string) =>
    get<HomeTemplate>(endpoints.getHomePageTemplate(locationId), token),
  getHomePageTemplateByUser: (locationId: string) => get<HomeTemplate>(endpoints.getHomePageTemplate(locationId)),
  getModuleById: (moduleId: string) => get<HomeModule>(endpoints.getModuleById(moduleId)),
  /** A text that changes with every change of the page. */
  getLastUpdated: (token?: string) => get<string>(endpoints.getLastUpdated(), token),
  /** The promotion above the menu. */
  getMenuModules: (token?: string) => get<HomeTemplate>(endpoints.getMenuModules(), token),
  getHowItWorks: (token?: string) => get<HowItWorks>(endpoints.getHowItWorks(), token),
};

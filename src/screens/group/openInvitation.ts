import { rootNavigation } from '@/hooks/rootNavigation';

/** The id of the group order whose invitation is in front. */
export const findOpenInvitation = () => {
  const { name, params } = rootNavigation.getCurrentRoute() ?? {};
  return name === 'QELMember' && params && 'groupOrderId' in params ? params.groupOrderId : undefined;
};

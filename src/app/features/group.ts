/** Group orders. */
export { QELGOModal } from '@/screens/group/QELGOModal';
export { QELGroupOrderConfirmation } from '@/screens/group/QELGroupOrderConfirmation';
export { QELGroupOrderWelcome } from '@/screens/group/QELGroupOrderWelcome';
export { QELHost } from '@/screens/group/QELHost';
export { QELMember } from '@/screens/group/QELMember';

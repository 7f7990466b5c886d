/** Pages for developers and testers. */
export { QELEnvSwitch } from '@/screens/devTools/QELEnvSwitch';
export { QELNetworkLogger } from '@/screens/devTools/QELNetworkLogger';
export { QelDevMenu } from '@/screens/devTools/QelDevMenu';

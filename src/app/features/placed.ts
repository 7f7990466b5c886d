/** Orders that were placed. */
export { QELConfirmation } from '@/screens/orders/QELConfirmation';
export { QELOrderHistory } from '@/screens/orders/QELOrderHistory';
export { QELOrderInfo } from '@/screens/orders/QELOrderInfo';
export { QELReOrderScreen } from '@/screens/orders/QELReOrderScreen';

/** Cart, checkout, confirmation and past orders. */
export { EditCartItem } from '@/screens/cart/EditCartItem';
export { QELCart } from '@/screens/cart/QELCart';
export { QELCheckout } from '@/screens/checkout/QELCheckout';
export { QELConfirmation } from '@/screens/orders/QELConfirmation';
export { QELOrderHistory } from '@/screens/orders/QELOrderHistory';
export { QELOrderInfo } from '@/screens/orders/QELOrderInfo';
export { QELReOrderScreen } from '@/screens/orders/QELReOrderScreen';
export { QELAddCardModal } from '@/screens/payment/QELAddCardModal';
export { QELAddGiftCard } from '@/screens/payment/QELAddGiftCard';
export { QELPaymentInfo } from '@/screens/payment/QELPaymentInfo';

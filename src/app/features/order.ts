/** From the cart to the payment. */
export { EditCartItem } from '@/screens/cart/EditCartItem';
export { QELCart } from '@/screens/cart/QELCart';
export { QELCheckout } from '@/screens/checkout/QELCheckout';
export { QELAddCardModal } from '@/screens/payment/QELAddCardModal';
export { QELAddGiftCard } from '@/screens/payment/QELAddGiftCard';
export { QELPaymentInfo } from '@/screens/payment/QELPaymentInfo';

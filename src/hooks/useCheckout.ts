import { recoverLostOrderOf } from '@/store/placeOrder';
import { ensureCartOfferKind } from '@/store/placeOrderRequest';
import { useOperations } from './useOperations';

/** The checkout's operations for screens. */
export const useCheckout = () => useOperations({ recoverLostOrderOf, ensureCartOfferKind });

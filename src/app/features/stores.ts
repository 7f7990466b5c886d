/** The restaurant search. */
export { QELOutOfRangeStoreClosedForPickupModal, QELOutOfRangeStoreClosedModal } from '@/screens/stores/QELStoreClosed';
export { QELStoreSearch } from '@/screens/stores/QELStoreSearch';

/** The member's account. */
export { QELAccountLanding } from '@/screens/account/QELAccountLanding';
export { QELAccountNotification } from '@/screens/account/QELAccountNotification';
export { QELAllergens } from '@/screens/account/QELAllergens';
export { QELHamburgerMenu } from '@/screens/account/QELHamburgerMenu';
export { QELAddAddressModal } from '@/screens/addressBook/QELAddAddressModal';
export { QELAddress } from '@/screens/addressBook/QELAddress';
export { QELAddVehicle } from '@/screens/addressBook/QELAddVehicle';
export { QELOrderDetails } from '@/screens/addressBook/QELOrderDetails';
export { QELSelectAddressModal } from '@/screens/addressBook/QELSelectAddressModal';
export { QELVehicleDetails } from '@/screens/addressBook/QELVehicleDetails';
export { QELPayment } from '@/screens/payment/account/QELPayment';
export { QELUpdateCardModal } from '@/screens/payment/account/QELUpdateCardModal';

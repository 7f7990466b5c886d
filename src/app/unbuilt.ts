/** Routes, tabs and other ways whose screens are still to come. What leads only there is not drawn; whoever builds one removes its row. */
export const unbuilt = [
  // choosing an address for an order
  'delivery',
  'EditCartItem',
  'QELOrderDetails',
  'QELAddress',
  'QELAccountNotification',
  'QELPayment',
  'QELAllergens',
  'QELUpdateCardModal',
  'QELVehicleDetails',
  'QELAddAddressModal',
  'QELAddVehicle',
  'QELSelectAddressModal',
  'QELEnvSwitch',
  'QELNetworkLogger',
  'QELDevMenu',
  'QELUpdateIngredientView',
  'QELSubIngredientView',
  'QELAddGiftCard',
  'QELOutOfRangeStoreClosedModal',
  'QELOutOfRangeStoreClosedForPickupModal',
  'QELAddOnProductModal',
] as const;

export type Unbuilt = (typeof unbuilt)[number];

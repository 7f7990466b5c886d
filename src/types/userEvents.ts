/** Requests about the guest's shopping to the user service. */

export interface CartSummaryLine {
  productId: string;
  quantity: number;
  productPrice?: number;
}

export interface SuggestionsRequest {
  locationId: string;
  deviceType: 'ios' | 'android';
  recommendationType: 'cartCarousal' | 'pdpPage';
  cart: CartSummaryLine[];
}

export interface UserEventRequest {
  type: 'ProductView' | 'AddToCart' | 'SgslProductAdded' | 'Checkout' | 'OrderPlaced';
  channel: 'Mobile';
  brand: string;
  details: {
    /** Empty for a guest. */
    loyaltyId: string;
    locationId: string;
    page?: string;
    productId?: string;
    sgslProductId?: string;
    cart: CartSummaryLine[];
  };
}

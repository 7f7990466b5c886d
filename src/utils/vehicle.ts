import type { Cart } from '@/types/cart';
import type { VehicleRequest } from '@/types/customer';

/** "Hollis, Wagon, Green"; empty for a cart without a car. */
export const carText = ({ make, model, color }: VehicleRequest) => [make, model, color].filter(Boolean).join(', ');

/** In a list it is the model that tells one from another. */
export const listedCar = ({ make, model, color }: VehicleRequest) => [model, make, color].join(', ');

/** The car to which a cart is to be brought. */
export const carOf = ({ customfields }: Pick<Cart, 'customfields'>): VehicleRequest => {
  const field = (name: string) => customfields.find(({ label }) => label.toLowerCase() === name)?.value ?? '';
  return { make: field('make'), model: field('model'), color: field('color') };
};

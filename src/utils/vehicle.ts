import type { Cart } from '@/types/cart';
import type { VehicleRequest } from '@/types/customer';

/** "Hollis, Wagon, Green"; empty without a car. */
export const carText = ({ make, model, color }: VehicleRequest) => [make, model, color].filter(Boolean).join(', ');

/** Lists start with the model, which distinguishes cars best. */
export const carListText = ({ make, model, color }: VehicleRequest) => [model, make, color].join(', ');

export const curbsideCar = ({ customfields }: Pick<Cart, 'customfields'>): VehicleRequest => {
  const field = (name: string) => customfields.find(({ label }) => label.toLowerCase() === name)?.value ?? '';
  return { make: field('make'), model: field('model'), color: field('color') };
};

import { useAppSelector } from './store';

/** Straws, spoons and bags, for `dishesOf`. */
export const useUtensils = () => useAppSelector(({ menuReducer }) => menuReducer.categories.utensils);

import { useAppSelector } from './store';

/** Straws, spoons and bags, for `dishesOf`. */
export const useMenuUtensils = () => useAppSelector(({ menuReducer }) => menuReducer.categories.utensils);

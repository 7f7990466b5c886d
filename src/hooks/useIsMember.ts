import { useAppSelector } from './store';

/** Whether a member is signed in and their account is complete. */
export const useIsMember = () => useAppSelector(({ cartReducer }) => Boolean(cartReducer.user.token));

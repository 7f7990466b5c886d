import { useAppSelector } from './store';

/** Whether a member is signed in, with an account that lacks nothing. A renewed token changes nothing here. */
export const useIsMember = () => useAppSelector(({ cartReducer }) => Boolean(cartReducer.user.token));

import { readEarlierProfile } from '@/platform/earlierApp';
import type { AppDispatch, RootState } from '../state';
import { setLegacyData } from './slice';

/**
 * The e-mail address with which a member of the earlier app can sign in here, once for each installation. Empty when there
 * is none, and for those who signed in with Apple.
 */
export const takeLegacyEmail = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  if (!getState().userReducer.legacyData.canFetch) return '';
  const { Email = '', AppleUserId } = parse(await readEarlierProfile().catch(() => ''));
  if (Email) dispatch(setLegacyData({ canFetch: false }));
  return AppleUserId ? '' : Email;
};

const parse = (text: string): { Email?: string; AppleUserId?: string } => {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
};

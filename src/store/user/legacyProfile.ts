import { readEarlierProfile } from '@/platform/earlierApp';
import type { AppDispatch, RootState } from '../state';
import { setLegacyData } from './slice';

/**
 * Returns the e-mail address that a member used in the earlier app, once for each installation. Empty if there is none,
 * or if they signed in with Apple.
 */
export const readLegacyEmail = () => async (dispatch: AppDispatch, getState: () => RootState) => {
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

import type { Profile } from '../../src/types/session.ts';
import type { Account } from './accounts.ts';
import { baseTier } from './offers.ts';

/** An account without any saved data. */
export const newAccount = (
  profile: Pick<Profile, 'user_id' | 'first_name' | 'last_name' | 'email'> & Partial<Profile>,
  password: string,
): Account => ({
  profile: {
    phone: '',
    birthday: '',
    gender: '',
    user_code: `MC${profile.user_id}`,
    referral_code: `FRIEND${profile.user_id}`,
    marketing_email_subscription: false,
    marketing_pn_subscription: false,
    sms_subscription: false,
    communicable_email: profile.email,
    ...profile,
  },
  password,
  socialIds: [],
  wrongPasswords: 0,
  lockedUntil: 0,
  signIns: [],
  accessSeconds: 3600,
  balance: {
    banked: { available: 0, expiring: 0, expiration: null },
    membership: { ...baseTier },
    points: { available: 0, term: 0, lifetime: 0, pending: 0, unbanked: 0 },
  },
  addresses: [],
  vehicles: [],
  favouriteStores: [],
  favouriteProducts: [],
  cards: [],
  processorCards: [],
  platformCards: [],
  giftCards: [],
  allergens: [],
  unlockedDeals: [],
});

import { type Consents, usualConsents } from './ConsentRows';

/** What a new member may tell or not. */
export interface Extras {
  /** "March 05", or empty. */
  birthday: string;
  referralCode: string;
  consents: Consents;
}

export const noExtras: Extras = { birthday: '', referralCode: '', consents: usualConsents };

interface Props {
  extras: Extras;
  change: (changes: Partial<Extras>) => void;
  /** In whose name a press is reported. */
  screenName: string;
}

/** Birthday, referral code at the grill, consents, and the legal texts. */
export const MemberExtras = (_: Props) => null;

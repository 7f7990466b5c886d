import { useSyncExternalStore } from 'react';
import type { AccountForm } from '@/components/account/accountForm';
import { type Extras, noExtras } from '@/components/account/MemberExtras';
import type { Refused } from '@/components/account/refusal';

/**
 * All that somebody has entered on the steps of the sign-up. It is kept in memory only, with its password, from the first
 * step until that is left: each step finds its part again, however it is reached.
 */
export interface SignUpDraft extends AccountForm {
  email: string;
  wantsBiometrics: boolean;
  extras: Extras;
  refused?: Refused;
}

const empty: SignUpDraft = {
  email: '',
  firstName: '',
  lastName: '',
  phone: '',
  password: '',
  confirmation: '',
  wantsBiometrics: false,
  extras: noExtras,
};

let draft = empty;
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const updateDraft = (change: (latest: SignUpDraft) => SignUpDraft) => {
  draft = change(draft);
  for (const listener of listeners) listener();
};

export const forgetDraft = () => updateDraft(() => empty);

export const useDraft = () => useSyncExternalStore(subscribe, () => draft);

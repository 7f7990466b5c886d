import { useSyncExternalStore } from 'react';
import type { RefusedValue } from '@/components/account/refusedValue';
import type { AccountFormValues } from '../accountForm';
import { emptySignUpExtras, type OptionalSignUpValues } from './OptionalSignUpFields';

/**
 * Everything entered during the sign-up. It contains a password, so it is kept only in memory, until the user leaves
 * the first step. Each step finds its part again.
 */
export interface SignUpDraft extends AccountFormValues {
  email: string;
  wantsBiometrics: boolean;
  extras: OptionalSignUpValues;
  refused?: RefusedValue;
}

const emptyDraft: SignUpDraft = {
  email: '',
  firstName: '',
  lastName: '',
  phone: '',
  password: '',
  confirmation: '',
  wantsBiometrics: false,
  extras: emptySignUpExtras,
};

let draft = emptyDraft;
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

export const updateDraft = (change: (latest: SignUpDraft) => SignUpDraft) => {
  draft = change(draft);
  for (const listener of listeners) listener();
};

export const clearDraft = () => updateDraft(() => emptyDraft);

export const useDraft = () => useSyncExternalStore(subscribe, () => draft);

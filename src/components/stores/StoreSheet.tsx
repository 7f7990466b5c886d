import type { ComponentType } from 'react';
import type { StoreLocation } from '@/types/store';
import { ClosedLocationModal } from '../ClosedLocationModal';
import { QELStoreDetailsModal } from './QELStoreDetailsModal';

/** What a sheet shows of a restaurant: it in full, that it is closed now, or that its heart is for members. */
export interface Sheet {
  kind: 'details' | 'closed' | 'signIn';
  store: StoreLocation;
  /** The sheet before this one showed the restaurant in full. */
  isFromDetails?: boolean;
}

export interface SignInRequiredProps {
  onCloseSignUpRequiredModal: () => void;
  onSignInPress: () => void;
  onSignUpPress: () => void;
}

interface Props {
  sheet: Sheet;
  close: () => void;
  /** The phone's maps or its dialler take over. */
  onLeave: () => void;
  onOrderAhead: () => void;
  /** The guest goes to the sign-in. */
  onSignIn: () => void;
  SignInRequired?: ComponentType<SignInRequiredProps>;
}

export const StoreSheet = ({ sheet: { kind, store }, close, SignInRequired, ...props }: Props) => {
  if (kind === 'details') return <QELStoreDetailsModal store={store} onClose={close} onLeave={props.onLeave} />;
  if (kind === 'closed')
    return (
      <ClosedLocationModal
        subText=""
        onOrderForLaterClick={props.onOrderAhead}
        onFindLocationClick={close}
        onCloseSignUpRequiredModal={close}
      />
    );
  return (
    SignInRequired && (
      <SignInRequired
        onCloseSignUpRequiredModal={close}
        onSignInPress={props.onSignIn}
        onSignUpPress={props.onSignIn}
      />
    )
  );
};

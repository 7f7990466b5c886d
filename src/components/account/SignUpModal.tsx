/*
 * Configures `SignInSheet` with the icon, texts, analytics screen and test ids of the reward
 * invitation. The caller's props pass through unchanged, so it still decides on visibility,
 * closing and the return target, and the sequence of closing and continuing stays in the sheet.
 */
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { SignInSheet, type SignInSheetProps } from './SignInSheet';

/** Invites a guest to join, where a screen offers more to members. */
export const SignUpModal = (props: SignInSheetProps) => {
  return (
    <SignInSheet
      {...props}
      iconName="signupreward-icon"
      title="addPromoCodeInfo.joinDoviksReward"
      signUp="accessiblityLabel.signUpWithEmail"
      signIn="accessiblityLabel.signIN"
      screenName={eventsConstants.screenName.signUp}
      testID={tID('qelSignUpModal/view')}
      testIDs={{
        title: tID('qelSignUpModal/joinDoviksReward'),
        close: tID('qelSignUpModal/cancel-back'),
        signUp: tID('qelsignupmodal/sign-up-with-email'),
        signIn: tID('qelsignupmodal/sign-in'),
        apple: tID('qelsignupmodal/continue-with-apple'),
        facebook: tID('qelsignupmodal/continue-with-facebook'),
      }}
    />
  );
};

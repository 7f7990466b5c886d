import { t } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import { globalToastArea, QELToastMessage, showGlobalToast } from '../QELToastMessage';

/** The toasts above all screens. A member who has just signed in is greeted on any of them. */
export const QELSignedInToast = () => <QELToastMessage ref={globalToastArea} />;

/** Greets the member once after each sign-in. A new member reads about their benefits. */
export const showWelcomeToast = (isNew: boolean) =>
  showGlobalToast(
    isNew
      ? {
          message: t('signUp.signUpDoneToast'),
          timeout: 6000,
          hasPriority: true,
          testID: tID('qelsignuptoast/sign-up-toast'),
        }
      : { message: t('signedinToastMessage.youarein'), timeout: 1000, testID: tID('signedinToastMessage/youarein') },
  );

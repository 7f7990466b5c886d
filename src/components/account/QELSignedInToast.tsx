import { t } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import { overAll, QELToastMessage, type Toast } from '../QELToastMessage';

/** Above all screens, so that a new arrival is greeted on any of them. */
export const QELSignedInToast = () => <QELToastMessage ref={overAll} />;

/** For messages while one screen replaces another. */
export const toastOverAll = (toast: Toast) => overAll.current?.toast(toast);

/** Greets the member once after each sign-in. A new member reads about their benefits. */
export const greet = (isNew: boolean) =>
  toastOverAll(
    isNew
      ? {
          message: t('signUp.signUpDoneToast'),
          timeout: 6000,
          isFirst: true,
          testID: tID('qelsignuptoast/sign-up-toast'),
        }
      : { message: t('signedinToastMessage.youarein'), timeout: 1000, testID: tID('signedinToastMessage/youarein') },
  );

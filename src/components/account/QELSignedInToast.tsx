import { t } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import { overAll, QELToastMessage, type Toast } from '../QELToastMessage';

/** Over all screens: whoever has come in is greeted wherever they arrive. */
export const QELSignedInToast = () => <QELToastMessage ref={overAll} />;

/** For what is said while one screen gives way to another. */
export const toastOverAll = (toast: Toast) => overAll.current?.toast(toast);

/** Once for each arrival; a new member reads what they get. */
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

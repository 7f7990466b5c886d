import { createRef } from 'react';
import { t } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import { QELToastMessage, type Toast, type ToastHandle } from '../QELToastMessage';

const place = createRef<ToastHandle>();

/** Over all screens: whoever has come in is greeted wherever they arrive. */
export const QELSignedInToast = () => <QELToastMessage ref={place} />;

/** For what is said while one screen gives way to another. */
export const toastOverAll = (toast: Toast) => place.current?.toast(toast);

/** Once for each arrival; a new member reads what they get. */
export const greet = (isNew: boolean) =>
  toastOverAll(
    isNew
      ? { message: t('signUp.signUpDoneToast'), timeout: 6000, testID: tID('qelsignuptoast/sign-up-toast') }
      : { message: t('signedinToastMessage.youarein'), timeout: 1000, testID: tID('signedinToastMessage/youarein') },
  );

import { type RefObject, useRef, useState } from 'react';
import { toastOverAll } from '@/components/account/QELSignedInToast';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { brandNames } from '@/config/appConstants';
import { useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useEachVisit } from '@/hooks/useEachVisit';
import { useEdits } from '@/hooks/useEdits';
import { useInFront } from '@/hooks/useInFront';
import { useOnChange } from '@/hooks/useOnChange';
import { useUser } from '@/hooks/useUser';
import { t } from '@/i18n/translate';
import { openAppSettings } from '@/platform/phoneApps';
import { updateNotificationSetting } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { askForPush } from '@/services/push';
import { checkAppBrandName } from '@/utils/brand';

type Kind = 'push' | 'email';

export const savesAtOnce = () => checkAppBrandName(brandNames.doviks);

/** The two switches, with the member's changes over the service's values. */
export const useMessages = () => {
  const { getProfile, saveNotifications } = useUser();
  const { marketing_pn_subscription: push = false, marketing_email_subscription: email = false } =
    useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const edits = useEdits({ push, email });
  const [isBusy, run] = useBusy();
  const toast = useRef<ToastHandle>(null);
  useEachVisit(getProfile);

  const send = async () => {
    const saved = await edits.save((changes) => saveNotifications(changes));
    if (saved.ok) return true;
    // without a save button there is no way to retry, so show the saved value again
    if (savesAtOnce()) edits.forget();
    toastAt(toast, { type: 'error', message: saved.message });
    return false;
  };
  const turn = (kind: Kind, isOn: boolean) => {
    edits.setValues((others) => ({ ...others, [kind]: isOn }));
    updateNotificationSetting(eventsConstants.screenName.notification, kind, isOn ? 'enabled' : 'disabled');
    if (savesAtOnce()) void send();
  };
  const question = usePushQuestion(() => turn('push', true), toast);

  return {
    shown: edits.values,
    change: (kind: Kind, isOn: boolean) => (kind === 'push' && isOn ? question.ask() : turn(kind, isOn)),
    isChanged: edits.isChanged,
    wouldLose: edits.wouldLose,
    isBusy,
    save: (finish: () => void) =>
      run(async () => {
        if (!(await send())) return;
        toastOverAll({ message: t('accountLanding.updatePreferenceSuccess'), timeout: 6000 });
        finish();
      }),
    toast,
    question,
  };
};

/** Asks the member, then the phone. If notifications are turned off there, opens its settings. */
const usePushQuestion = (turnOn: () => void, toast: RefObject<ToastHandle | null>) => {
  const [isAsked, setAsked] = useState(false);
  const isInSettings = useRef(false);
  const time = useInFront();
  useOnChange([time], () => {
    if (!time || !isInSettings.current) return;
    isInSettings.current = false;
    void askForPush().then((permission) => permission === 'granted' && turnOn());
  });

  const yes = async () => {
    setAsked(false);
    if ((await askForPush()) === 'granted') return turnOn();
    isInSettings.current = true;
    if (await openAppSettings()) return;
    isInSettings.current = false;
    toastAt(toast, { type: 'error', message: 'Unable to open settings. Please try again.' });
  };
  return { isAsked, ask: () => setAsked(true), yes: () => void yes(), no: () => setAsked(false) };
};

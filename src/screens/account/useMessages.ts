import { type RefObject, useEffect, useRef, useState } from 'react';
import { toastOverAll } from '@/components/account/QELSignedInToast';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { brandNames } from '@/config/appConstants';
import { useAppSelector } from '@/hooks/store';
import { useInFront } from '@/hooks/useInFront';
import { useUser } from '@/hooks/useUser';
import { t } from '@/i18n/translate';
import { openAppSettings } from '@/platform/phoneApps';
import { updateNotificationSetting } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { askForPush } from '@/services/push';
import { checkAppBrandName } from '@/utils/brand';

type Kind = 'push' | 'email';
type Wanted = Record<Kind, boolean>;

export const savesAtOnce = () => checkAppBrandName(brandNames.doviks);

/**
 * The two switches: as they were pressed, else as the service has them. It is sent both values each time, so that a
 * second press carries the first.
 */
export const useMessages = () => {
  const { getProfile, saveNotifications } = useUser();
  const { marketing_pn_subscription: push = false, marketing_email_subscription: email = false } =
    useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const known: Wanted = { push, email };
  const [pressed, setPressed] = useState<Partial<Wanted>>({});
  // two presses can come before anything is drawn
  const latest = useRef(pressed);
  const running = useRef(0);
  const [isBusy, setBusy] = useState(false);
  const toast = useRef<ToastHandle>(null);
  const press = (next: Partial<Wanted>) => {
    latest.current = next;
    setPressed(next);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => void getProfile(), []);

  /** Whether the last of them was saved; from then on the switches show what the service has. */
  const send = async () => {
    running.current += 1;
    setBusy(true);
    const saved = await saveNotifications({ ...known, ...latest.current });
    running.current -= 1;
    if (running.current) return false;
    setBusy(false);
    if (saved.ok || savesAtOnce()) press({});
    if (!saved.ok) toastAt(toast, { type: 'error', message: saved.message });
    return saved.ok;
  };
  const turn = (kind: Kind, isOn: boolean) => {
    press({ ...latest.current, [kind]: isOn });
    updateNotificationSetting(eventsConstants.screenName.notification, kind, isOn ? 'enabled' : 'disabled');
    if (savesAtOnce()) void send();
  };
  const question = usePushQuestion(() => turn('push', true), toast);

  const shown = { ...known, ...pressed };
  return {
    shown,
    change: (kind: Kind, isOn: boolean) => (kind === 'push' && isOn ? question.ask() : turn(kind, isOn)),
    isChanged: shown.push !== push || shown.email !== email,
    isBusy,
    save: async (finish: () => void) => {
      if (!(await send())) return;
      toastOverAll({ message: t('accountLanding.updatePreferenceSuccess'), timeout: 6000 });
      finish();
    },
    toast,
    question,
  };
};

/** Asks the member, and then the phone; where that has been told to show nothing, its settings open. */
const usePushQuestion = (turnOn: () => void, toast: RefObject<ToastHandle | null>) => {
  const [isAsked, setAsked] = useState(false);
  const isInSettings = useRef(false);
  const time = useInFront();
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back may have allowed it there
  useEffect(() => {
    if (!time || !isInSettings.current) return;
    isInSettings.current = false;
    void askForPush().then((permission) => permission === 'granted' && turnOn());
  }, [time]);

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

/*
 * Holds the state behind two notification switches, push and email, as local edits over the values
 * in the store. With savesAtOnce, a change is sent as soon as it is made; otherwise it waits until
 * the screen calls save. Turning push on takes a longer path: the question is shown first, then
 * the phone's permission is requested, and the switch moves once that is granted. Both hooks
 * report errors through the same toast ref, which the screen must attach.
 */
import { type RefObject, useRef, useState } from 'react';
import { showToastAfterClosing, showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { checkAppBrandName } from '@/config/brand';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useOnChange } from '@/hooks/useOnChange';
import { useRecordEdits } from '@/hooks/useRecordEdits';
import { useUser } from '@/hooks/useUser';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { t } from '@/i18n/translate';
import { openAppSettings } from '@/platform/phoneApps';
import { updateNotificationSetting } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { askForPush } from '@/services/push';
import { tID } from '@/utils/testId';

type Channel = 'push' | 'email';

export const savesAtOnce = () => checkAppBrandName('doviks');

/** The two switches, with the member's changes over the service's values. */
export const useMessages = () => {
  const { getLoggedInUserContactInfo: getProfile, updateNotificationPreferences } = useUser();
  const { marketing_pn_subscription: push = false, marketing_email_subscription: email = false } =
    useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const edits = useRecordEdits({ push, email });
  const [isBusy, run] = useBusyButton();
  const toast = useRef<ToastHandle>(null);
  useLoadIfMember(getProfile);

  const send = async () => {
    const outcome = await edits.save((changes) => updateNotificationPreferences(changes));
    // The result tells save whether to finish the screen. On failure the error toast is already
    // shown here, so callers show nothing more.
    if (outcome.ok) return true;
    // without a save button there is no way to retry, so show the saved value again
    if (savesAtOnce()) edits.reset();
    showToastInArea(toast, { type: 'error', message: outcome.message });
    return false;
  };
  const setChannel = (channel: Channel, isOn: boolean) => {
    // The updater form builds on the latest values, so changing one channel keeps an edit to the
    // other.
    edits.setValues((others) => ({ ...others, [channel]: isOn }));
    updateNotificationSetting(eventsConstants.screenName.notification, channel, isOn ? 'enabled' : 'disabled');
    if (savesAtOnce()) void send();
  };
  const question = usePushQuestion(() => setChannel('push', true), toast);

  return {
    values: edits.values,
    // Only push with isOn true goes to the question. Push off, email on and email off go straight
    // to setChannel.
    change: (channel: Channel, isOn: boolean) =>
      channel === 'push' && isOn ? question.ask() : setChannel(channel, isOn),
    isChanged: edits.isChanged,
    hasUnsavedChanges: edits.hasUnsavedChanges,
    isBusy,
    save: (finish: () => void) =>
      run(async () => {
        // After a failed save the screen stays open, so the member sees the error and keeps the
        // edits.
        if (!(await send())) return;
        finish();
        showToastAfterClosing({
          message: t('accountLanding.updatePreferenceSuccess'),
          timeout: 6000,
          testID: tID('qelaccount/updatePreferenceSuccess'),
        });
      }),
    toast,
    question,
  };
};

/** Asks the member, then the phone. If notifications are turned off there, opens its settings. */
const usePushQuestion = (turnOn: () => void, toast: RefObject<ToastHandle | null>) => {
  const [isAsked, setAsked] = useState(false);
  // A ref, because nothing on screen depends on it and the value must outlast renders while the
  // member is away.
  const isInSettings = useRef(false);
  const visit = useVisitNumber();
  useOnChange([visit], () => {
    if (!visit || !isInSettings.current) return;
    // Cleared before asking again, so one trip to the settings leads to one new request and later
    // visits do nothing.
    isInSettings.current = false;
    void askForPush().then((permission) => permission === 'granted' && turnOn());
  });

  const yes = async () => {
    setAsked(false);
    if ((await askForPush()) === 'granted') return turnOn();
    // Set before the await, so a new visit that begins while openAppSettings is still pending is
    // not missed.
    isInSettings.current = true;
    if (await openAppSettings()) return;
    // The settings did not open, so the next visit must not be taken for a return from them.
    isInSettings.current = false;
    showToastInArea(toast, { type: 'error', message: 'Unable to open settings. Please try again.' });
  };
  return { isAsked, ask: () => setAsked(true), yes: () => void yes(), no: () => setAsked(false) };
};

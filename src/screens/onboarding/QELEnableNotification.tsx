/*
 * Shows the page that asks for push messages and, whichever button is pressed, moves the member on
 * through returnAfterSignIn. Both buttons go through one answer function, which runs inside the
 * busy state of useBusyButton. Accepting first waits for the phone's permission prompt, then
 * starts saving the preference without waiting for it, so a slow save doesn't hold the member on
 * this page. A failed save is reported later in a global toast.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { returnAfterSignIn } from '@/components/account/continueAfterSignIn';
import { QELText } from '@/components/QELText';
import { showGlobalToast } from '@/components/QELToastMessage';
import { useAppDispatch } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { askForPush } from '@/services/push';
import { qelmessageoverlay } from '@/styles/onboarding';
import { useTheme } from '@/theme/ThemeProvider';
import type { Outcome } from '@/types/outcome';
import type { RouteParams } from '@/types/routes';
import { QELMessageOverlay } from './QELMessageOverlay';

/** Asks a new member whether they want push messages. This is the last step. */
export const QELEnableNotification = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { updateNotificationPreferences } = useUser();
  // The route may be opened without parameters; the empty object then leaves returnTo undefined.
  const { returnTo } = useRoute<RouteProp<RouteParams, 'QELEnableNotification'>>().params ?? {};
  const [isBusy, run] = useBusyButton();
  // Remembers which button was pressed, since both share isBusy. Without it both would look busy
  // at once.
  const [wantsPush, setWantsPush] = useState(false);

  const answer = (isWanted: boolean) =>
    run(async () => {
      setWantsPush(isWanted);
      let saving: Promise<Outcome> | undefined;
      if (isWanted) {
        // The result isn't used: the preference below is saved whatever the phone answers.
        await askForPush();
        // saved even if the phone refuses, because its settings can change later
        saving = updateNotificationPreferences({ push: true });
        analyticsClick(clickName('turnOnNotifPage.title'), eventsConstants.screenName.notification);
      }
      analyticsClick('Skip notification', eventsConstants.screenName.notification);
      await dispatch(returnAfterSignIn({ returnTo, isNew: true }));
      // After declining, saving is undefined and nothing happens here. A successful save gives an
      // empty message and so no toast; a failed one shows the translated setting name, a colon and
      // the reason.
      void saving?.then((saved) => {
        const message = saved.ok ? '' : `${t('notificationAccount.pushNotification')}: ${saved.message}`;
        if (message) showGlobalToast({ type: 'error', message, timeout: 6000 });
      });
    });

  return (
    <QELMessageOverlay
      picture="messages"
      title={t('turnOnNotifPage.title')}
      button={{
        title: t('turnOnNotifPage.buttonText'),
        onPress: () => answer(true),
        busy: isBusy && wantsPush,
        testID: 'QELOnboardNotif/agreebutton',
      }}
      skip={{
        title: t('turnOnNotifPage.skipText'),
        onPress: () => answer(false),
        busy: isBusy && !wantsPush,
        testID: 'QELOnboardNotif/skipnotif',
      }}
    >
      <QELText style={qelmessageoverlay(theme).subMessageTextStyle}>{t('turnOnNotifPage.subTitle').trim()}</QELText>
    </QELMessageOverlay>
  );
};

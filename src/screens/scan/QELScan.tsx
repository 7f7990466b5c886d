/*
 * Decides what the scan tab shows and keeps the state that its views share. A pause of the loyalty
 * programme comes first, then paying with saved dollars, then the member's page, and guests get
 * what is left. The route params work as one-time orders: pays and isTrue select something and are
 * cleared once they are used up. Beside this, useMemberCode loads a missing member code and
 * reports back through a callback, which shows or hides the toast.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { TabScreenHeader } from '@/components/TabScreenHeader';
import { useAppSelector } from '@/hooks/store';
import { useIsMember } from '@/hooks/useIsMember';
import { useOnChange } from '@/hooks/useOnChange';
import { useOnTabLeave } from '@/hooks/useOnTabLeave';
import { useTextWithPauseDate } from '@/hooks/useTextWithPauseDate';
import { useUser } from '@/hooks/useUser';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { useTranslation } from '@/i18n/translate';
import { startTrace } from '@/platform/analyticsClient';
import { clickName } from '@/services/clickNames';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import type { TabParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { contactUs } from './contactUs';
import { QELBankedRewardsModal } from './QELBankedRewardsModal';
import { QELGuestScanLanding } from './QELGuestScanLanding';
import { QELSignedScanLanding } from './QELSignedScanLanding';

/** The scan tab: the code for members, and an explanation for guests. */
export const QELScan = () => {
  const { theme } = useTheme();
  const styles = scanStyles(theme);
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<{ scan: TabParams | undefined }, 'scan'>>();
  const navigation = useNavigation();
  const toastRef = useRef<ToastHandle>(null);
  const isMember = useIsMember();
  const isPaused = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isMaintenanceLoyaltyFlag);
  const notice = useTextWithPauseDate(t('maintenanceMessage.scanPageMsg'));
  // An order to pay has no effect for guests or during a pause. The param itself stays set, so it
  // takes effect when both conditions are met.
  const pays = isMember && !isPaused ? params?.pays : undefined;
  // setParams merges into the present params, so the others, such as isTrue, are kept.
  const endPaying = () => navigation.setParams({ pays: undefined });
  const [visit, setVisit] = useState(0);
  // The void discards what stop() gives, because React takes the return value of an effect for its
  // cleanup.
  useEffect(() => void startTrace('Scan_Screen').stop(), []);
  // Leaving ends an unfinished payment and raises the count in the scroll view's key, for example
  // from "0 true undefined" to "1 true undefined". A new key mounts the content afresh, which
  // resets the scroll position and also drops a typed amount or an open sheet.
  useOnTabLeave(() => {
    if (pays) endPaying();
    setVisit((count) => count + 1);
  });
  useMemberCode((hasFailed) =>
    hasFailed
      ? toastRef.current?.toast({ type: 'error', message: t('serviceErrorMessages.accountLookupError'), timeout: 6000 })
      : toastRef.current?.hide(),
  );
  return (
    <View style={styles.page}>
      <TabScreenHeader
        title={t(isPaused ? 'scan.scanTitle' : pays ? 'scan.payTitle' : 'scan.earnPointsTitle')}
        testIDs={{ back: tID('qelscan/pay-back'), title: tID('qelscan/pay') }}
      />
      <QELLastPickup />
      <ScrollView
        // each visit starts at the top, where the code is
        key={`${visit} ${isMember} ${pays}`}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.scroller}
      >
        {isPaused ? (
          <View style={[styles.body, styles.guest]}>
            <Icon name="scan-guest-image" width={200} height={96} />
            <QELText style={styles.notice} testID={tID('scanPage/scan-page-msg')}>
              {notice}
            </QELText>
          </View>
        ) : pays ? (
          <QELBankedRewardsModal pays={pays} onPaid={endPaying} />
        ) : isMember ? (
          <QELSignedScanLanding
            isTrue={params?.isTrue ?? false}
            onOpened={() => navigation.setParams({ isTrue: undefined })}
          />
        ) : (
          <QELGuestScanLanding />
        )}
        {isMember && !isPaused && (
          <QELButton
            kind="link"
            iconName="link-out"
            title={t('scan.contactUs')}
            onPress={() => contactUs(clickName('scan.contactUs'))}
            testID={tID('qelscan/contact-us')}
          />
        )}
      </ScrollView>
      <QELToastMessage ref={toastRef} />
    </View>
  );
};

/** The member's code arrives shortly after the sign-in. If it is missing, each visit loads it again. */
const useMemberCode = (onLoaded: (hasFailed: boolean) => void) => {
  const { getLoggedInUserContactInfo: getProfile } = useUser();
  const visit = useVisitNumber();
  // A code is missing only for a signed-in user while the programme is not paused. When the code
  // reaches the store this turns false, which runs the hook below again and hides an earlier
  // failure message.
  const isMissing = useAppSelector(
    ({ cartReducer, rewardReducer, maintenanceReducer }) =>
      Boolean(cartReducer.user.token) &&
      !rewardReducer.contactData.user_code &&
      !maintenanceReducer.isMaintenanceLoyaltyFlag,
  );
  useOnChange([visit, isMissing], () => {
    // otherwise the message would cover the code
    if (!isMissing) onLoaded(false);
    // With a visit number of 0 nothing is loaded, even if the code is missing.
    if (!visit || !isMissing) return;
    // Marks the request as current until the cleanup runs, so that a late failure does not raise a
    // message over a newer state. Success is not reported here, since hiding the message depends
    // on isMissing alone.
    let isCurrent = true;
    void getProfile().then(({ ok }) => {
      if (!ok && isCurrent) onLoaded(true);
    });
    return () => {
      isCurrent = false;
    };
  });
};

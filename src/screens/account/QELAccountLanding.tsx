/*
 * Lists the account's pages as menu rows, followed by a row that shows the position permission and
 * opens the phone's settings. The rows come from a table that is filtered by brand, and each press
 * goes through one helper that acts first and reports the click afterwards. The permission text
 * has its own hook, which asks again on each new visit. The whole page is wrapped in the members'
 * guard.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AccountMenuRow } from '@/components/account/AccountMenuRow';
import { MembersOnly } from '@/components/account/MembersOnly';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { brandNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';
import { navigate } from '@/hooks/rootNavigation';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { openAppSettings } from '@/platform/phoneApps';
import { positionPermission } from '@/platform/position';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelaccountstyles } from '@/styles/accountMenu';
import { useTheme } from '@/theme/ThemeProvider';
import type { Permission } from '@/types/device';
import type { RouteName } from '@/types/routes';
import { tID } from '@/utils/testId';

/**
 * The name is both the translation key of the title and the name of the reported click. The route
 * is also used as the React key, so no two rows may share one.
 */
interface Row {
  name: ClickKey;
  icon: IconName;
  route: RouteName;
  /**
   * Limits the row to one brand; without it the row appears in each.
   */
  only?: 'pomelin' | 'doviks';
}

/**
 * The order here is the order on screen. Both brands see six of these seven rows: pomelin has the
 * allergens but no vehicle, doviks the vehicle but no allergens. The location row is not in the
 * table because it leads to the phone's settings instead of a route and carries a note.
 */
const rows: readonly Row[] = [
  { name: 'accountLanding.personalInfo', icon: 'smiley', route: 'QELPersonalInfo' },
  { name: 'accountLanding.paymentMethods', icon: 'payment', route: 'QELPayment' },
  {
    name: 'accountLanding.allergenAndSensitivities',
    icon: 'allergen-icon',
    route: 'QELAllergens',
    only: brandNames.pomelin,
  },
  { name: 'accountLanding.address', icon: 'address', route: 'QELAddress' },
  { name: 'accountLanding.vehicle', icon: 'vehicle', route: 'QELVehicleDetails', only: brandNames.doviks },
  { name: 'accountLanding.orderHistory', icon: 'time-icon', route: 'QELOrderHistory' },
  { name: 'accountLanding.notifications', icon: 'bell', route: 'QELAccountNotification' },
];

/** The texts for the position permission. */
const permissionTexts: Record<Permission, string> = {
  granted: 'While Using the App',
  denied: 'Never',
  undetermined: 'Ask Next Time when I share',
};

/** The overview of the member's account. */
export const QELAccountLanding = () => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { backHandler } = useNavigations();
  const permission = usePermissionText();
  // The function is handed over uncalled, so the hook decides whether and when the contact details
  // are loaded.
  useLoadIfMember(useUser().getLoggedInUserContactInfo);
  const toast = useRef<ToastHandle>(null);
  // A false result is the only sign of failure handled here, and it becomes an error toast. The
  // ref is null until the toast component is mounted, hence the optional call.
  const openSettings = async () => {
    if (!(await openAppSettings()))
      toast.current?.toast({ type: 'error', message: 'Unable to open settings. Please try again.' });
  };
  // Builds a handler for a row instead of acting itself, so it can be called during rendering. The
  // action is not awaited: for the location row the click is reported while the settings are still
  // being opened.
  const press = (name: ClickKey, go: () => void) => () => {
    go();
    analyticsClick(clickName(name), eventsConstants.screenName.account);
  };
  // The bottom inset is added to the padding so that the last row can scroll clear of the phone's
  // edge: an inset of 34 gives 58.
  return (
    <MembersOnly route="QELAccountLanding">
      <View style={styles.page} testID="account-list">
        <QELTopNavigation
          title={t('accountLanding.title')}
          leftIcon="arrow-left"
          onIconClick={backHandler}
          testIDs={{ back: tID('qelstoresearchheader/back'), title: tID('qelaccount/account') }}
        />
        <QELToastMessage ref={toast} inFlow />
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
          {rows
            .filter(({ only }) => !only || checkAppBrandName(only))
            .map(({ name, icon, route }) => (
              <AccountMenuRow key={route} icon={icon} title={t(name)} onPress={press(name, () => navigate(route))} />
            ))}
          <AccountMenuRow
            icon="location"
            title={t('accountLanding.locationSettings')}
            note={permission}
            onPress={press('accountLanding.locationSettings', openSettings)}
            testID={tID('qelaccount/location-settings')}
          />
        </ScrollView>
      </View>
    </MembersOnly>
  );
};

/** Checked again when the app comes to the front, because the phone's settings may have changed. */
const usePermissionText = () => {
  // The visit number is what makes the effect below run again; nothing else triggers a new check.
  const visit = useVisitNumber();
  // Empty until the first answer arrives, so the row has no text for the permission at first.
  const [text, setText] = useState('');
  // Nothing is asked while the visit number is 0. Each later number starts one check, whose answer
  // is turned into its text, such as 'denied' into "Never". If a check fails, the previous text
  // stays and the rejection is swallowed, since the note is only information.
  useEffect(() => {
    if (visit)
      void positionPermission().then(
        (permission) => setText(permissionTexts[permission]),
        () => {},
      );
  }, [visit]);
  return text;
};

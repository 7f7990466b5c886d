/*
 * Builds the account menu from the entries table: isShown filters it by membership, group order
 * flag and brand, and open sends a press to a screen, the feedback form or a web page and then
 * reports the click. Policies draws the legal links from a table of its own, and Help adds the
 * link for problems, the version and, outside production, the developer menu. These lower parts
 * wait inside WhenIdle, apart from the rows above them. openPage serves both the entries and the
 * policies.
 */
import { useEffect } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AccountMenuRow } from '@/components/account/AccountMenuRow';
import { Icon } from '@/components/Icon';
import { QELLoyaltyMaintenanceCard } from '@/components/order/QELLoyaltyMaintenanceCard';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { WhenIdle } from '@/components/WhenIdle';
import { checkAppBrandName } from '@/config/brand';
import { Menu } from '@/config/featuresConstants';
import { legalLinks } from '@/config/links';
import { sessionValues } from '@/config/sessionValues';
import { settings } from '@/config/settings';
import { navigate } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useAppVersion } from '@/hooks/useAppVersion';
import { useIsMember } from '@/hooks/useIsMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { openExternal, openInApp } from '@/platform/browser';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { MedalliaGiveFeedback, MedalliaInitialize } from '@/services/surveys';
import { qelaccountstyles } from '@/styles/accountMenu';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { AccountButtons } from './AccountButtons';
import { type AccountMenuEntry, entries, policies, type WebPage } from './menuEntries';
import { PointsCard } from './PointsCard';

/**
 * Goes with the clicks reported by the rows, the policies and the help link, so they all count for
 * the same screen.
 */
const { hamberger } = eventsConstants.screenName;

/** The account menu: points, account pages, help, legal pages and signing out. */
export const QELHamburgerMenu = () => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { backHandler } = useNavigations();
  const isMember = useIsMember();
  // While this is set, members see the maintenance card in place of their points. Guests see
  // neither card.
  const isPaused = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isMaintenanceLoyaltyFlag);
  // Decides two things: whether the entries tagged 'doviks' are listed, and whether the account
  // buttons stand after the policies or before them.
  const isGrill = checkAppBrandName('doviks');
  // Asks the feedback service to start once, when the menu mounts and before its entry can be
  // pressed. void makes the effect return undefined, since React takes a returned value for a
  // cleanup function.
  useEffect(() => void MedalliaInitialize(), []);

  // Each line stops an entry just when it carries that tag and the condition fails, so an entry
  // without a tag passes all three. For a guest of the other brand, with the group flag off,
  // feedback and FAQ remain.
  const isShown = ({ only }: AccountMenuEntry) =>
    (only !== 'members' || isMember) &&
    (only !== 'groups' || sessionValues.groupOrderFlag) &&
    (only !== 'doviks' || isGrill);
  const open = ({ id, name, target }: AccountMenuEntry) => {
    // 'route' in target tells the two shapes apart, so target.page is known to exist in the other
    // branch. There, an id other than feedback makes the || stop before MedalliaGiveFeedback is
    // called, and the page opens. For feedback the call comes first, and the page opens just when
    // it returns a falsy value.
    if ('route' in target) navigate(target.route);
    else if (id !== Menu.GIVEFEEDBACK || !MedalliaGiveFeedback()) openPage(target.page);
    // Stands after both branches, so a press on feedback is reported alike whether the form or the
    // page opened.
    analyticsClick(clickName(name), hamberger);
  };
  // The bottom padding adds the device's inset to a fixed 24: an inset of 34 gives 58, which keeps
  // the last line clear of the screen's edge. The two places for AccountButtons exclude each
  // other, so it appears once.
  return (
    <View style={styles.page}>
      <QELTopNavigation
        titleAccessibilityLabel={t('accessiblityLabel.hamburger')}
        leftIcon="cross"
        onIconClick={backHandler}
        testIDs={{ back: tID('qelstoresearchheader/back'), title: tID('qelaccount/account') }}
      />
      {/* after signing in or out, the page starts at the top again */}
      <ScrollView key={String(isMember)} contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
        {isMember && (isPaused ? <QELLoyaltyMaintenanceCard /> : <PointsCard />)}
        {entries.filter(isShown).map((entry) => (
          <AccountMenuRow
            key={entry.id}
            icon={entry.icon}
            title={t(entry.name)}
            isExternal={'page' in entry.target}
            onPress={() => open(entry)}
            testID={tID(`qelhamburger/${t(entry.name)}`)}
          />
        ))}
        {!isGrill && <AccountButtons isMember={isMember} />}
        <WhenIdle>
          <Policies />
          {isGrill && <AccountButtons isMember={isMember} />}
          <Help />
        </WhenIdle>
      </ScrollView>
    </View>
  );
};

/**
 * legalLinks is called at the press and not when the module loads, so the link is the one that
 * holds at that moment. void drops the result, as no caller waits for the browser.
 */
const openPage = (page: WebPage) => void openExternal(legalLinks()[page]);

/**
 * Each policy's name is also its React key, so a name may stand in the table just once.
 */
const Policies = () => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  return (
    <>
      <QELText accessibilityRole="header" style={styles.policies} testID={tID('hamburgerMenu/policies')}>
        {t('hamburgerMenu.policies')}
      </QELText>
      {policies.map(({ name, page }) => (
        <Pressable
          key={name}
          role="link"
          accessibilityHint={`Opens the ${t(name)} policy in a new window`}
          onPress={() => {
            openPage(page);
            analyticsClick(clickName(name), hamberger);
          }}
          style={({ pressed }) => [styles.policy, pressed && styles.pressed]}
        >
          <QELText style={styles.policyText} testID={tID('qelaccount/policies-name')}>
            {t(name)}
          </QELText>
          <Icon name="openicon" width={20} height={20} fill={look(theme).ink} />
        </Pressable>
      ))}
    </>
  );
};

/** The way to report a problem, and the app's version. */
const Help = () => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const version = useAppVersion();
  const year = new Date().getFullYear();
  // NONPROD is compared with the text 'true', so any other spelling, such as 'TRUE', leaves the
  // developer button out.
  return (
    <View style={styles.small}>
      <View style={styles.trouble}>
        <QELText style={styles.note} testID={tID('hamburgerMenu/havingTrouble')}>
          {t('hamburgerMenu.havingTrouble')}
        </QELText>
        <Pressable
          role="link"
          onPress={() => {
            // Stays inside the app, unlike the policies, which go through openExternal. The survey
            // link is the same one that the feedback entry falls back to.
            void openInApp(legalLinks().survey);
            analyticsClick(clickName('hamburgerMenu.reportissueshere'), hamberger);
          }}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          testID={tID('hamburgerMenu/reportissueshere')}
        >
          <QELText style={styles.linkText}>{t('hamburgerMenu.reportissueshere')}</QELText>
          <Icon name="openicon" width={16} height={16} fill={look(theme).ink} />
        </Pressable>
      </View>
      <QELText style={styles.note} testID={tID('hamburgerMenu/version')}>
        {`© ${year} ${t('hamburgerMenu.doviks')} · ${t('hamburgerMenu.version')} ${version}`}
      </QELText>
      {settings.NONPROD === 'true' && (
        <QELButton kind="link" title="Developer Menu" onPress={() => navigate('QELDevMenu')} />
      )}
    </View>
  );
};

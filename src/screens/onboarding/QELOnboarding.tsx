/*
 * Leads a new member through three pages, of which one is shown at a time inside
 * QELMessageOverlay. The step state is an index into tourPages, and the picture, texts, test IDs
 * and dots follow from it. Continuing raises the step; getting started or skipping leaves for
 * QELEnableNotification and hands over returnTo, so the destination isn't lost on the way.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { screenNames } from '@/config/appConstants';
import { focusPageHeading } from '@/hooks/headings';
import { useIgnoreSecondTap } from '@/hooks/secondTap';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelmessageoverlay, qelonboarding } from '@/styles/onboarding';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { QELMessageOverlay } from './QELMessageOverlay';
import { tourPages } from './tourPages';

/** The tour for new members, in three pages. */
export const QELOnboarding = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  const { key, params } = useRoute<RouteProp<RouteParams, 'QELOnboarding'>>();
  const hasNewLoyalty = useAppSelector((state) => state.maintenanceReducer.isLoyaltyFlag);
  // The narrow type matches the three-page tuple, so the lookup below can't miss a page.
  const [step, setStep] = useState<0 | 1 | 2>(0);
  // Only the first page has benefits; the empty default lets the others go through the same map
  // below.
  const { picture, title, benefits = [], text, smallPrint, testIDs } = tourPages(hasNewLoyalty)[step];
  // The three pages have different titles, so this value changes with each step.
  useIgnoreSecondTap(title);

  useOnChange([step], () => focusPageHeading(key));

  // One key supplies both the visible label and the name for analytics. The action runs before the
  // click is logged.
  const createButton = (name: ClickKey, testID: string, go: () => void) => ({
    title: t(name),
    testID,
    onPress: () => {
      go();
      analyticsClick(clickName(name), eventsConstants.screenName.onBoarding);
    },
  });
  // params is undefined when the tour was opened without any, hence the optional access.
  const getStarted = createButton('onboarding.getStarted', 'qelonboarding/getStarted-button', () =>
    navigateTo('QELEnableNotification', { returnTo: params?.returnTo }),
  );
  // Goes from 0 to 1 and from 1 to 2. Step 2 shows getStarted instead, so this never has to go
  // further.
  const next = createButton('onboarding.continue', 'qelonboarding/continue-button', () => setStep(step === 0 ? 1 : 2));
  // Copies getStarted and replaces only the label and the test ID, so skipping leads to the same
  // page with the same returnTo.
  const skip = { ...getStarted, title: t('onboarding.skip'), testID: 'qelonboarding/skip-button' };
  const isLast = step === 2;

  return (
    <QELMessageOverlay
      // a new key scrolls to the top and releases the focus from the last button
      key={step}
      picture={picture}
      title={t(title)}
      button={isLast ? getStarted : next}
      skip={isLast ? undefined : skip}
      testID={tID('status-container')}
      testIDs={testIDs}
    >
      {benefits.map(([benefit, explanation, testID]) => (
        <Benefit key={benefit} benefit={t(benefit)} explanation={t(explanation)} testID={testID} />
      ))}
      {text && (
        <QELText style={qelmessageoverlay(theme).subMessageTextStyle} testID={testIDs.text}>
          {t(text)}
        </QELText>
      )}
      {smallPrint && (
        <QELText style={qelonboarding(theme).taxesApply} testID={testIDs.smallPrint}>
          {t(smallPrint)}
        </QELText>
      )}
      <StepDots step={step} />
    </QELMessageOverlay>
  );
};

/**
 * The benefit is nested in the outer text, so that both parts wrap together as one sentence while
 * the benefit keeps its own style.
 */
const Benefit = ({ benefit, explanation, testID }: { benefit: string; explanation: string; testID: string }) => {
  const { theme } = useTheme();
  const styles = qelonboarding(theme);
  return (
    <View style={styles.obDetailsView}>
      <Icon name="obcheck-icon" screen={screenNames.onboarding} width={22} height={22} />
      <QELText style={styles.redeemView} testID={testID}>
        <QELText style={styles.reedemPoints}>{benefit}</QELText> {explanation}
      </QELText>
    </View>
  );
};

/**
 * The dots form one accessible image, whose label starts with the page number counted from 1.
 */
const StepDots = ({ step }: { step: 0 | 1 | 2 }) => {
  const { theme } = useTheme();
  const styles = qelonboarding(theme);
  const { t } = useTranslation();
  // Prefix for the test IDs. On step 1 it is qelobsecond, and the dots pass qelobsecond/1-of-3,
  // qelobsecond/2-of-3-selected and qelobsecond/3-of-3 to tID.
  const page = (['qelobfirst', 'qelobsecond', 'qelobthird'] as const)[step];
  return (
    <View
      accessible
      role="img"
      aria-label={`${step + 1}${t('accessiblityLabel.ofSelected')}`}
      style={styles.dotContainer}
      testID={tID(`${page}/active-dots`)}
    >
      {[0, 1, 2].map((index) => (
        <View
          key={index}
          style={index === step ? styles.activeDot : styles.inactiveDot}
          testID={tID(`${page}/${index + 1}-of-3${index === step ? '-selected' : ''}`)}
        />
      ))}
    </View>
  );
};

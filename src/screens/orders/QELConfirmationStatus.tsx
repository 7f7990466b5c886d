/*
 * Draws the coloured banner above a running order from one prepared view object, which already
 * holds the texts, the drawing, the background and the stage. The banner spreads that object to
 * its title, time and progress parts, and each picks the fields it needs. Nothing here works out a
 * status, so a refreshed order changes the banner by bringing a new view. Brand differences are
 * settled here, in the title and in one test id.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { confirmationStatusStyles } from '@/styles/confirmation';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderStage } from '@/utils/orderStatus';
import { tID } from '@/utils/testId';
import type { OrderStatusView } from './orderStatusView';

/** The top of the confirmation: the order's progress, and when it is ready. */
export const QELConfirmationStatus = (view: OrderStatusView) => {
  const { theme } = useTheme();
  const styles = confirmationStatusStyles(theme);
  // The polite live region lets a screen reader announce a new status after a refresh without
  // interrupting. The textures are hidden from it because they are decoration.
  return (
    <View aria-live="polite" style={[styles.orderBannerContainer, styles[view.background]]} testID="status-container">
      <View aria-hidden style={styles.headerIconContainer}>
        <Icon name="order-confirmation-texture" />
      </View>
      <View aria-hidden style={styles.headerIconBottom}>
        <Icon name="order-confirmation-texture" />
      </View>
      <Icon name={view.drawing} width={132} height={132} style={styles.iconView} />
      <Title {...view} />
      <ReadyTime {...view} />
      {view.stage && <Progress {...view} stage={view.stage} />}
      <View aria-hidden style={styles.textureBottomContainer}>
        <Icon name="confirmation-rect-texture" fill={look(theme).page} />
      </View>
    </View>
  );
};

/** The grill brand's titles end in drawn words, some with rays around them. */
const Title = ({ title, drawnWords, isTitleDrawn, hasRays, background }: OrderStatusView) => {
  const { theme } = useTheme();
  const styles = confirmationStatusStyles(theme);
  const { t } = useTranslation();
  const hasDrawnWords = checkAppBrandName('doviks');
  // Where the title is itself part of the drawing, the written text is left out so that it does
  // not appear twice.
  const text = hasDrawnWords && isTitleDrawn ? '' : t(title);
  // Each entry pairs an icon with the word it depicts. The words go into the label, since a
  // drawing cannot be read aloud: a text "We got" with the words "your" and "order" is read as "We
  // got your order". Other brands get no extra words, and the trim removes the space that a
  // left-out text would leave in front.
  const words = hasDrawnWords ? drawnWords.map(([, word]) => word) : [];
  return (
    <View
      accessible
      role="heading"
      aria-label={[text, ...words].join(' ').trim()}
      testID={tID(title === 'confirmation.weGot' ? 'qelorderhelper/we-got' : 'qelorderhelper/title')}
    >
      {!!text && <QELText style={[styles.weGotTextStyle, background === 'cooking' && styles.light]}>{text}</QELText>}
      {hasDrawnWords && (
        <View style={styles.orderStatusContent}>
          {hasRays && <Icon name="rightcrown-icon" width={28} height={28} style={styles.blueCrownStyle} />}
          <View style={styles.statusContainer}>
            {drawnWords.map(([icon]) => (
              <Icon key={icon} name={icon} />
            ))}
          </View>
          {hasRays && <Icon name="rightcrown-icon" width={28} height={28} />}
        </View>
      )}
    </View>
  );
};

/**
 * The note, the date and the time are independent, and each is left out when it is missing. A note
 * without an entry in the table of test ids, or with an undefined one for this brand, falls back
 * to the footer title's id.
 */
const ReadyTime = ({ note, date, readyText, background, stages }: OrderStatusView) => {
  const { theme } = useTheme();
  const styles = confirmationStatusStyles(theme);
  const { t } = useTranslation();
  // False on other backgrounds, which React Native skips in a list of styles.
  const light = background === 'cooking' && styles.light;
  return (
    <View style={styles.estimatedTextContainer}>
      {note && (
        <QELText
          style={[styles.estimatedTextStyle, light]}
          testID={tID(noteTestIDs()[note] ?? 'qelorderhelper/footer-title')}
        >
          {t(note)}
        </QELText>
      )}
      {!!date && (
        <QELText style={[styles.confirmDateStyle, light]} testID={tID('qelorderhelper/pickuptime')}>
          {date}
        </QELText>
      )}
      {!!readyText && (
        <QELText
          style={[styles.weGotTextStyleTime, light]}
          testID={stages === 5 ? tID('qelorderhelper/footer-subtitle') : 'confirmation/readyTime'}
        >
          {readyText}
        </QELText>
      )}
    </View>
  );
};

/** The test ids of the lines above the time. */
const noteTestIDs = (): Partial<Record<TextKey, string>> => ({
  'confirmation.seeYouSoon': 'qelorderhelper/seeyousoon',
  'confirmation.estimatedScheduledPickupTime': 'qelorderhelper/estimated-scheduled-pickuptime',
  'confirmation.waitingForConformation': checkAppBrandName('doviks')
    ? 'qelorderhelper/waiting-for-conformation'
    : undefined,
});

/** A delivery has five stages, other orders three. */
const Progress = ({ stage, stages, stageName }: OrderStatusView & { stage: OrderStage }) => {
  // `stage` is passed separately because the caller's check does not narrow the type of the spread
  // view. With five stages one drawing shows the progress, so stage 4 uses "Progressbar4".
  // Otherwise three bars are drawn and filled up to the stage: at stage 2, bars 1 and 2 are filled
  // and 3 is not. The stage's name is written out just below the three bars; with five stages it
  // reaches screen readers through the value text.
  const { theme } = useTheme();
  const { t } = useTranslation();
  const styles = confirmationStatusStyles(theme);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={t('accessiblityLabel.orderProgress')}
      aria-valuemin={0}
      aria-valuemax={stages}
      aria-valuenow={stage}
      aria-valuetext={stageName}
      style={styles.progressView}
    >
      {stages === 5 ? (
        <Icon name={`Progressbar${stage}`} />
      ) : (
        <>
          <View style={styles.steps}>
            {[1, 2, 3].map((step) => (
              <View key={step} style={[styles.step, step <= stage && styles.stepDone]} />
            ))}
          </View>
          {stageName && <QELText style={styles.word}>{stageName}</QELText>}
        </>
      )}
    </View>
  );
};

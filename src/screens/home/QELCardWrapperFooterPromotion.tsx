/*
 * Lays out a promotion from top to bottom: picture, badge, title, description, button and terms.
 * An empty description or picture address removes that part, and the rest keeps its order. The
 * component holds no state and hands a press to its parent.
 */
import { View } from 'react-native';
import { PromotionTerms } from '@/components/menu/PromotionTerms';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELPdpBadge } from '@/components/QELPdpBadge';
import { QELText } from '@/components/QELText';
import { qelWrapperFooterPromotionStyle } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import type { FooterPromotionModule } from '@/types/content';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * Of the lists badge and ctas just the first entry is used, and both may be empty. The button
   * needs a text in that first entry as well as onPress.
   */
  module: FooterPromotionModule;
  /** Without it the card has no button. */
  onPress?: () => void;
}

/** A promotion with a large picture. */
export const QELCardWrapperFooterPromotion = ({ module, onPress }: Props) => {
  const { theme } = useTheme();
  const styles = qelWrapperFooterPromotionStyle(theme);
  // The size of the picture is read even if its address is empty, so image.file.details.image has
  // to exist in both cases.
  const { title, description, image, badge, ctas, tac, tacLink } = module;
  // the pixels only give the aspect ratio
  const { width, height } = image.file.details.image;
  // A picture of 800 by 400 pixels gets the ratio 2. If either side is zero or missing, 1.6 is
  // used instead, which avoids a division by zero and still gives the picture a height before it
  // has loaded.
  return (
    <View style={styles.container}>
      {!!image.file.url && (
        <Picture uri={image.file.url} style={[styles.image, { aspectRatio: width && height ? width / height : 1.6 }]} />
      )}
      <View style={styles.texts}>
        <QELPdpBadge text={badge[0]} viewStyle={styles.badge} />
        <QELText
          accessibilityRole="header"
          style={styles.textTitle}
          testID={tID('qelcardwrapperfooterpromotion/title')}
        >
          {title}
        </QELText>
        {!!description && (
          <QELText style={styles.textBody} testID={tID('qelcardwrapperfooterpromotion/bodytext')}>
            {description}
          </QELText>
        )}
        {onPress && !!ctas[0]?.text && (
          <QELButton
            kind="second"
            title={ctas[0].text}
            onPress={onPress}
            containerStyle={styles.button}
            testID={tID('qelwrapperfooterbutton/click')}
          />
        )}
        <PromotionTerms
          text={tac}
          link={tacLink}
          style={styles.textFooter}
          testIDs={{
            text: tID('qelcardwrapperfooterpromotion/footer'),
            link: tID('qelcardwrapperfooterpromotion/click'),
          }}
        />
      </View>
    </View>
  );
};

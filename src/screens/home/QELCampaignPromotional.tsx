/*
 * Stacks a picture, a horizontal gradient and a column with title, button and terms, in that
 * order, so the later ones paint over the earlier where they overlap. The texts and the picture
 * come from the module, the colours from the theme. A press on the button goes straight to onOpen,
 * so the parent decides what opens.
 */
import { View } from 'react-native';
import { PromotionTerms } from '@/components/menu/PromotionTerms';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { Gradient } from '@/platform/Gradient';
import { campaignBackground, qelcampaignpromotionalstyle } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import type { CampaignModule } from '@/types/content';
import { tID } from '@/utils/testId';

/** The card of the campaign. Its button opens the full page. */
export const QELCampaignPromotional = ({ module, onOpen }: { module: CampaignModule; onOpen: () => void }) => {
  const { theme } = useTheme();
  const styles = qelcampaignpromotionalstyle(theme);
  // An empty buttonLabel drops the button but leaves title and terms in place. The picture has no
  // such check, so the module must carry a backgroundImage.
  const { title, buttonLabel, backgroundImage, tac, tacLink } = module;
  // The gradient keeps the campaign colour up to 26 % of its length and then fades out: 300 points
  // wide, it starts to fade at 78.
  return (
    <View style={styles.container}>
      <Picture uri={backgroundImage.file.url} style={styles.imageRadius} />
      <Gradient
        horizontal
        colors={[campaignBackground(theme), 'transparent']}
        stops={[0.26, 1]}
        style={styles.linearGradient}
      />
      <View style={styles.content}>
        <QELText accessibilityRole="header" numberOfLines={2} style={styles.textTimeLine}>
          {title}
        </QELText>
        {!!buttonLabel && (
          <QELButton
            title={buttonLabel}
            onPress={onOpen}
            containerStyle={styles.btnTimeLine}
            titleStyle={styles.btnTitleTimeLine}
            testID={tID('qelhome/campaignPromotional')}
          />
        )}
        <PromotionTerms
          text={tac}
          link={tacLink}
          style={styles.textTermsConditions}
          testIDs={{ link: tID('qelcampaignPromotional/termsLink') }}
        />
      </View>
    </View>
  );
};

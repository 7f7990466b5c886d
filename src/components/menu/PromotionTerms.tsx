/*
 * Shows the terms as plain text, or as a pressable link if there is a page to open.
 */
import { Pressable, type StyleProp, type TextStyle } from 'react-native';
import { openExternal } from '@/platform/browser';
import { promotionTermsStyles } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from '../QELText';

interface Props {
  text: string;
  /** The page with the complete terms. */
  link?: string;
  style?: StyleProp<TextStyle>;
  testIDs?: { text?: string; link?: string };
}

/** The small print of a promotion. */
export const PromotionTerms = ({ text, link, style, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = promotionTermsStyles(theme);
  // Without text there is nothing to press, so a `link` alone shows nothing.
  if (!text) return null;
  // Shared by both results, so `style` and `testIDs.text` apply to the text itself with or without
  // a link around it.
  const terms = (
    <QELText style={[styles.text, style]} testID={testIDs?.text}>
      {text}
    </QELText>
  );
  if (!link) return terms;
  return (
    <Pressable
      role="link"
      onPress={() => void openExternal(link)}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      testID={testIDs?.link}
    >
      {terms}
    </Pressable>
  );
};

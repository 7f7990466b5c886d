import { useState } from 'react';
import { type StyleProp, type TextStyle, useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import { formatTextWithEllipsis } from '@/utils/text';
import { type ButtonProps, QELButton } from '../QELButton';
import { QELText } from '../QELText';

interface Props {
  children: string;
  /** The width of an average letter, in points, to estimate how much text fits. */
  letterWidth?: number;
  style?: StyleProp<TextStyle>;
  /** The style of the link that shows the rest. */
  linkStyles?: Pick<ButtonProps, 'containerStyle' | 'titleStyle'>;
  testIDs?: { more?: string };
}

/** Shows the first two or three lines of a text, and the rest after a press. */
export const ExpandableText = ({ children, letterWidth = 4.5, style, linkStyles, testIDs }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const [isExpanded, setExpanded] = useState(false);
  const text = children.trim();
  const limit = Math.round(width / letterWidth);
  if (!text) return null;
  return (
    <>
      <QELText style={style ?? offerSheetStyles(theme).description}>
        {isExpanded ? text : formatTextWithEllipsis(text, limit)}
      </QELText>
      {text.length > limit && (
        <QELButton
          kind="link"
          title={t(isExpanded ? 'loyaltyRewardsPage.showLess' : 'loyaltyRewardsPage.showMore')}
          onPress={() => setExpanded(!isExpanded)}
          {...linkStyles}
          testID={testIDs?.more}
        />
      )}
    </>
  );
};

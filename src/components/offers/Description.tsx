/*
 * Cuts a text to the number of characters estimated to fit the window's width, and adds a link
 * that switches between the cut and the whole text.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import { formatTextWithEllipsis } from '@/utils/text';
import { QELButton } from '../QELButton';
import { QELText } from '../QELText';

/** A text of which about two lines are shown until somebody wants to read it all. */
export const Description = ({ children }: { children: string }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const [isWhole, setWhole] = useState(false);
  const text = children.trim();
  // This counts characters and measures no lines: a window 390 wide gives 390 / 4.5, rounded to
  // 87, so a text of 87 characters gets no link and one of 88 does.
  const limit = Math.round(width / 4.5);
  if (!text) return null;
  return (
    <>
      <QELText style={offerSheetStyles(theme).description}>
        {isWhole ? text : formatTextWithEllipsis(text, limit)}
      </QELText>
      {text.length > limit && (
        <QELButton
          kind="link"
          title={t(isWhole ? 'loyaltyRewardsPage.showLess' : 'loyaltyRewardsPage.showMore')}
          onPress={() => setWhole(!isWhole)}
        />
      )}
    </>
  );
};

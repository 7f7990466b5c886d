/*
 * Draws a titled card whose content folds away, and keeps the open state itself. Title, subtitle
 * and test ID go to the accordion unchanged. A press of the heading flips the state and, if a
 * click function was given, reports the click for the confirmation screen.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import { QELAccordian } from '../QELAccordian';

interface SectionProps {
  title: string;
  subTitle?: string;
  testID: string;
  /** What a press of the heading is reported as. */
  click?: (isOpen: boolean) => string;
  children: ReactNode;
}

/** A card that opens and closes; it begins open. */
export const Section = ({ click, children, ...heading }: SectionProps) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const [isOpen, setOpen] = useState(true);
  const turn = () => {
    // isOpen keeps its old value until the next render, so the report below negates it again: the
    // first press closes the card and calls click(false).
    setOpen(!isOpen);
    if (click) analyticsClick(click(!isOpen), eventsConstants.screenName.confirmation);
  };
  return (
    <View style={styles.section}>
      <QELAccordian {...heading} expandAccordian={isOpen} handleExpandAccordian={turn}>
        <View style={styles.sectionContent}>{children}</View>
      </QELAccordian>
    </View>
  );
};

import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import { QELAccordian } from './QELAccordian';

interface SectionProps {
  title: ClickKey;
  subTitle?: string;
  /** The heading's test id. */
  testID?: string;
  testIDs?: { content: string };
  /** What analytics report for a press on the heading of the confirmation. */
  click?: (isOpen: boolean) => ClickKey;
  /** For other pages, which report the heading's title. */
  screenName?: string;
  children: ReactNode;
}

/** A card that can be closed; it starts open. */
export const CollapsibleSection = ({ title, click, screenName, testIDs, children, ...heading }: SectionProps) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(true);
  const toggle = () => {
    setOpen(!isOpen);
    if (screenName) analyticsClick(clickName(title), screenName);
    else if (click) analyticsClick(clickName(click(!isOpen)), eventsConstants.screenName.confirmation);
  };
  return (
    <View style={styles.section}>
      <QELAccordian {...heading} title={t(title)} expandAccordian={isOpen} handleExpandAccordian={toggle}>
        <View style={styles.sectionContent} testID={testIDs?.content}>
          {children}
        </View>
      </QELAccordian>
    </View>
  );
};

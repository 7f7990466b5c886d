/*
 * Draws a pressable heading with an arrow and, while the section is open, the content below it.
 * The component keeps no state: the caller passes `expandAccordian` and has to change it in
 * `handleExpandAccordian`, or a press shows no effect. Closing unmounts the children, so anything
 * they keep in local state is gone when the section opens again.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { kitStyles } from '@/styles/kit';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props {
  title: string;
  /** The title contains a name, which keeps its capitals. */
  hasName?: boolean;
  /**
   * An empty string counts as no subtitle, and its line is left out.
   */
  subTitle?: string;
  expandAccordian: boolean;
  handleExpandAccordian: () => void;
  /**
   * Belongs to the pressable heading, not to the section as a whole.
   */
  testID?: string;
  /**
   * Without it, the titles of all sections on a screen share one default id.
   */
  testIDs?: { title?: string };
  /** Rendered only while the section is open. */
  children?: ReactNode;
}

/** A section that opens and closes when its heading is pressed. */
export const QELAccordian = ({ title, subTitle, expandAccordian, handleExpandAccordian, testID, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = kitStyles(theme);
  // The fragment adds no view of its own, so heading and content are laid out directly by the
  // holder. The content is a sibling of the `Pressable`, so a press on it does not toggle the
  // section.
  return (
    <>
      <Pressable
        role="button"
        aria-expanded={expandAccordian}
        onPress={handleExpandAccordian}
        style={styles.accordian}
        testID={testID}
      >
        <View style={styles.accordianTexts}>
          <QELText
            style={[styles.sectionTitle, props.hasName && styles.named]}
            testID={props.testIDs?.title ?? tID('qelaccordian/title')}
          >
            {title}
          </QELText>
          {!!subTitle && (
            <QELText style={styles.note} testID={tID('qelaccordian/sub-title')}>
              {subTitle}
            </QELText>
          )}
        </View>
        <Icon name={expandAccordian ? 'dropup-icon' : 'dropdown-icon'} width={24} height={24} fill={look(theme).ink} />
      </Pressable>
      {expandAccordian && props.children}
    </>
  );
};

/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { look } from '@/styles/look';
import { sheet } from '@/styles/sheet';
import { useTheme } from '@/theme/ThemeProvider';

/**
 * The block keeps no state of its own; texts, action and ids all come from the caller.
 */
interface Props {
  title: string;
  description: string;
  buttonText: string;
  buttonAction: () => void;
  /**
   * The three ids become the testID of the title, the text and the button. One that is left out
   * stays undefined.
   */
  titleID?: string;
  descriptionID?: string;
  buttonID?: string;
}

/** A card with a title, a text and a button. */
export const QELCallToActionBlock = ({ title, description, buttonText, buttonAction, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = sheetOf(theme);
  return (
    <View style={styles.block}>
      <QELText accessibilityRole="header" style={styles.blockTitle} testID={props.titleID}>
        {title}
      </QELText>
      <QELText style={styles.blockText} testID={props.descriptionID}>
        {description}
      </QELText>
      <QELButton
        kind="second"
        title={buttonText}
        onPress={buttonAction}
        containerStyle={styles.blockButton}
        testID={props.buttonID}
      />
    </View>
  );
};

/**
 * The spread of `heading` comes first so that the size, line height and colour after it win. The
 * button's margin of 12 adds to the gap of 8, which puts 20 between the text and the button.
 */
const sheetOf = sheet((theme) => {
  const { card, ink, subtle, heading, cardCorner } = look(theme);
  return {
    block: { gap: 8, padding: 20, borderRadius: cardCorner, backgroundColor: card },
    blockTitle: { ...heading, fontSize: 20, lineHeight: 26, color: ink },
    blockText: { ...theme.text.body1, color: subtle },
    blockButton: { marginTop: 12 },
  };
});

import { Pressable, View } from 'react-native';
import { lastpickupstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { withWholeTimes } from '@/utils/text';
import { QELText } from '../QELText';

interface Props {
  /** Precedes the place: "Pickup at". */
  way?: string;
  place: string;
  when: string;
  isPast?: boolean;
  /** The place is an address, which session replay masks. */
  isDelivery?: boolean;
  /** The action of a press, for screen readers. */
  button: string;
  onPress: () => void;
  testID: string;
}

/** Place and time of the order in two lines. Pressing anywhere opens the order sheet. */
export const BarLines = ({ way, place, when, isPast, isDelivery, button, onPress, testID }: Props) => {
  const { theme } = useTheme();
  const styles = lastpickupstyles(theme);
  const where = [way, place].filter(Boolean).join(' ');
  return (
    <Pressable
      role="button"
      aria-label={[where, when, button].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.mainContainer, pressed && styles.pressed]}
      testID={tID(testID)}
    >
      <View aria-live="polite" style={styles.leftsideview}>
        <QELText
          quantum={isDelivery}
          privacy="mask"
          // names of restaurants in one town differ only in their last word
          numberOfLines={isDelivery ? 1 : 2}
          style={styles.pickupText}
          testID={tID('qellastpickup/pickup-Locations')}
        >
          {way && `${way} `}
          <QELText style={styles.place}>{place}</QELText>
        </QELText>
        <QELText style={[styles.asapText, isPast && styles.errorText]} testID={tID('qellastpickup/Last-pickup-Timing')}>
          {withWholeTimes(when)}
        </QELText>
      </View>
      <QELText style={styles.selectLocationext}>{button}</QELText>
    </Pressable>
  );
};

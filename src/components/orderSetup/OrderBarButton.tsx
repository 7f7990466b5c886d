import { Pressable, View } from 'react-native';
import { lastpickupstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { keepTimesTogether } from '@/utils/text';
import { QELText } from '../QELText';

interface Props {
  /** Precedes the place: "Pickup at". */
  handoffText?: string;
  place: string;
  when: string;
  isPast?: boolean;
  /** The place is an address, which session replay masks. */
  isDelivery?: boolean;
  /** The action of a press, for screen readers. */
  buttonText: string;
  onPress: () => void;
  testID: string;
}

/** Place and time of the order in two lines. Pressing anywhere opens the order sheet. */
export const OrderBarButton = ({
  handoffText,
  place,
  when,
  isPast,
  isDelivery,
  buttonText,
  onPress,
  testID,
}: Props) => {
  const { theme } = useTheme();
  const styles = lastpickupstyles(theme);
  const where = [handoffText, place].filter(Boolean).join(' ');
  return (
    <Pressable
      role="button"
      aria-label={[where, when, buttonText].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.mainContainer, pressed && styles.pressed]}
      testID={testID}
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
          {handoffText && `${handoffText} `}
          <QELText style={styles.place}>{place}</QELText>
        </QELText>
        <QELText style={[styles.asapText, isPast && styles.errorText]} testID={tID('qellastpickup/Last-pickup-Timing')}>
          {keepTimesTogether(when)}
        </QELText>
      </View>
      <QELText style={styles.selectLocationext}>{buttonText}</QELText>
    </Pressable>
  );
};

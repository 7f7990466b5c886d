/*
 * Draws a quantity between a minus and a plus button and reports each press as a step. It keeps no
 * quantity itself: the number changes only when the parent passes a new `value`, which also
 * decides which buttons are off.
 */
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { useIosAnnouncement } from '@/hooks/useIosAnnouncement';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { stepperStyles } from '@/styles/kit';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { MAX_QUANTITY } from '@/utils/cartLines';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { QELText } from './QELText';

interface Props {
  value: number;
  /** The name of what is counted, for screen readers. */
  name: string;
  /**
   * Receives the difference, not the new quantity: a press on plus at 3 gives 1, not 4.
   */
  onChange: (by: 1 | -1) => void;
  /**
   * At a limit its button is off. A value beyond one, such as 100 with a `max` of 99, can still be
   * brought back with the other button.
   */
  min?: number;
  max?: number;
  /** The quantity is not available. */
  isUnavailable?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Without these, several steppers on one screen share the same ids.
   */
  testIDs?: { decrease: string; number: string; increase: string };
}

/** A quantity with plus and minus, from 1 to 99 by default. */
export const Stepper = ({ value, name, onChange, min = 1, max = MAX_QUANTITY, isUnavailable, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = stepperStyles(theme);
  const { t } = useTranslation();
  // `aria-live` below has no effect on iOS, so the number is also handed to this hook.
  useIosAnnouncement(String(value), String(value));
  return (
    <View style={[styles.quantityContainer, props.style]}>
      <Step
        iconName="minus-icon"
        label={`${t('accessiblityLabel.minus')} ${name}`}
        isOff={value <= min}
        onPress={() => onChange(-1)}
        testID={props.testIDs?.decrease ?? 'decrease'}
      />
      <View aria-live="polite">
        <QELText
          style={[styles.number, isUnavailable && styles.wrong]}
          testID={props.testIDs?.number ?? tID('stepper/number')}
        >
          {value}
        </QELText>
      </View>
      <Step
        iconName="plus-icon"
        label={`${t('accessiblityLabel.plus')} ${name}`}
        isOff={value >= max}
        onPress={() => onChange(1)}
        testID={props.testIDs?.increase ?? 'increase'}
      />
    </View>
  );
};

interface StepProps {
  iconName: IconName;
  label: string;
  isOff: boolean;
  onPress: () => void;
  testID: string;
}

/**
 * `isOff` blocks the press, tells screen readers so and greys the icon, which keeps the three in
 * step.
 */
const Step = ({ iconName, label, isOff, ...props }: StepProps) => {
  const { theme } = useTheme();
  const styles = stepperStyles(theme);
  const { ink, inactive } = look(theme);
  return (
    <Pressable
      {...props}
      role="button"
      aria-label={label}
      aria-disabled={isOff}
      disabled={isOff}
      style={({ pressed }) => [styles.touchArea, pressed && styles.pressed]}
    >
      <Icon name={iconName} width={32} height={32} fill={isOff ? inactive : ink} />
    </Pressable>
  );
};

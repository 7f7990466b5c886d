/*
 * Draws a switch whose state belongs to the caller. A press reports the opposite of the current
 * state and changes nothing here; the knob slides once the new state comes back as a prop.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { qelSwitch } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';
import { animate } from './animate';
import { SelectableControl } from './SelectableControl';

interface Props {
  state: boolean;
  onSwitchChange: (state: boolean) => void;
  disabled?: boolean;
  accessibilityLabel: string;
  testID?: string;
}

/**
 * How far the knob moves to the right of its off position when the switch is on.
 */
const KNOB_DISTANCE = 20;

export const QELSwitch = ({ state, onSwitchChange, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qelSwitch(theme);
  // Created once and kept across renders. It starts at the position that fits the state, so a
  // switch that is already on does not slide at first.
  const [knobOffset] = useState(() => new Animated.Value(state ? KNOB_DISTANCE : 0));
  useEffect(() => animate(knobOffset, state ? KNOB_DISTANCE : 0, 150), [state, knobOffset]);
  return (
    <SelectableControl
      {...props}
      role="switch"
      isOn={state}
      onPress={() => onSwitchChange(!state)}
      style={styles.touchArea}
    >
      <Animated.View style={[styles.trackBar, state && styles.trackBarOn, props.disabled && styles.disabledStyle]}>
        <Animated.View style={[styles.circleStyle, { transform: [{ translateX: knobOffset }] }]} />
      </Animated.View>
    </SelectableControl>
  );
};

import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { qelSwitch } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';
import { Choice } from './Choice';
import { move } from './motion';

interface Props {
  state: boolean;
  onSwitchChange: (state: boolean) => void;
  disabled?: boolean;
  accessibilityLabel: string;
  testID?: string;
}

/** The distance that the knob slides, in points. */
const WAY = 20;

export const QELSwitch = ({ state, onSwitchChange, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qelSwitch(theme);
  const [place] = useState(() => new Animated.Value(state ? WAY : 0));
  useEffect(() => move(place, state ? WAY : 0, 150), [state, place]);
  return (
    <Choice {...props} role="switch" isOn={state} onPress={() => onSwitchChange(!state)} style={styles.touchArea}>
      <Animated.View style={[styles.trackBar, state && styles.trackBarOn, props.disabled && styles.disabledStyle]}>
        <Animated.View style={[styles.circleStyle, { transform: [{ translateX: place }] }]} />
      </Animated.View>
    </Choice>
  );
};

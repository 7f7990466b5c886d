import { View } from 'react-native';
import { Choice } from '@/components/Choice';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { qelHorizontalTabs } from '@/styles/tacos';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import type { Steps, Taco } from './pack';

interface Props {
  tacos: readonly Taco[];
  steps: Steps;
  onPress: (taco: number) => void;
}

/** The tabs of a pack's tacos. Tacos that have not been started cannot be opened. */
export const TacoTabs = ({ tacos, steps, onPress }: Props) => {
  const { theme } = useTheme();
  const styles = qelHorizontalTabs(theme);
  const { ink, subtle } = look(theme);
  const press = (place: number, name: string) => {
    onPress(place);
    analyticsClick(name, eventsConstants.screenName.menu);
  };
  return (
    <View role="tablist" style={styles.tabs} testID={tID('qelhorizontaltabs')}>
      {tacos.map(({ key, name }, place) => {
        const isActive = place === steps.taco;
        const isMade = place <= steps.made && !isActive;
        return (
          <Choice
            key={key}
            role="tab"
            isOn={isActive}
            disabled={place > steps.made}
            accessibilityLabel={name}
            onPress={() => press(place, name)}
            style={[styles.tab, isMade && styles.made, isActive && styles.active]}
            testID={tID(`qelhorizontaltabs/tab_${place}`)}
          >
            <QELText style={[styles.text, isActive && styles.activeText]}>{name}</QELText>
            {isActive && <Icon name="edit" width={12} height={12} fill={ink} />}
            {isMade && <Icon name="checkmark-circle-black" width={12} height={12} fill={subtle} />}
          </Choice>
        );
      })}
    </View>
  );
};

/*
 * Lets a tester pick an environment and a brand from two lists of rows, and keeps both choices in
 * storage. A press on an environment updates the ticked row, changes the running app's
 * configuration and then writes the id to storage. A press on a brand makes no call that changes
 * the running app: it updates the shown choice and stores the id. The page closes after the write,
 * except for one environment.
 */
import { Pressable, ScrollView, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { Icon } from '@/components/Icon';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { brandNames, keys } from '@/config/appConstants';
import { brandName } from '@/config/brand';
import { environments, setEnvironment, setLoyaltyVersion } from '@/config/environment';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { useStorage } from '@/hooks/useStorage';
import { useTranslation } from '@/i18n/translate';
import { envswitchstyles } from '@/styles/devTools';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { storeAsyncData } from '@/utils/storage';
import { tID } from '@/utils/testId';

const brands = [
  { id: brandNames.doviks, label: "Dovik's" },
  { id: brandNames.pomelin, label: 'Pomelin' },
];

/** Selects the test environment, which applies at once, and the brand, which applies at the next launch. */
export const QELEnvSwitch = () => {
  const { theme } = useTheme();
  const styles = envswitchstyles(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  // Read from the store so that selectEnvironment can set the loyalty version again after each
  // change of environment.
  const isNewLoyalty = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isLoyaltyFlag);
  const [environment, setShownEnvironment] = useStorage(keys.enviornment);
  // Until a brand is stored, the list ticks the one that brandName() returns, so a row can be
  // marked before the first choice.
  const [brand, setShownBrand] = useStorage(keys.brand);

  // The order matters: setLoyaltyVersion has to follow setEnvironment, or the reset would undo it.
  // Both run before the first await, so the new environment applies without waiting for storage.
  const selectEnvironment = async (id: string) => {
    setShownEnvironment(id);
    setEnvironment(id);
    // changing the environment resets the loyalty version
    setLoyaltyVersion(isNewLoyalty);
    await storeAsyncData(keys.enviornment, id);
    // Choosing 'stag' leaves the page open; any other id goes back, and only once the write has
    // finished. If the write fails, the line is not reached and the page stays.
    if (id !== 'stag') backHandler();
  };
  const selectBrand = async (id: string) => {
    setShownBrand(id);
    await storeAsyncData(keys.brand, id);
    // Waits for the write as well, so the brand is stored before the page closes.
    backHandler();
  };
  return (
    <View style={styles.page} testID={tID('qelenvswitch/closed_modal')}>
      <QELTopNavigation title={t('envSwith.environmentChange')} leftIcon="arrow-left" onIconClick={backHandler} />
      <ScrollView contentContainerStyle={styles.content}>
        {Object.entries(environments).map(([id, { label }]) => (
          <Row key={id} label={label} isSelected={id === environment} onPress={() => void selectEnvironment(id)} />
        ))}
        <QELText accessibilityRole="header" style={styles.heading}>
          Brands
        </QELText>
        {brands.map(({ id, label }) => (
          <Row key={id} label={label} isSelected={id === (brand || brandName())} onPress={() => void selectBrand(id)} />
        ))}
        <BottomInset />
      </ScrollView>
    </View>
  );
};

interface RowProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

/** A button, not a radio button: a press also closes the page. */
const Row = ({ label, isSelected, onPress }: RowProps) => {
  // The tick is only visual, so the selected state is also put into the spoken label: a selected
  // Pomelin row reads "Pomelin, selected".
  const { theme } = useTheme();
  const styles = envswitchstyles(theme);
  return (
    <Pressable
      role="button"
      aria-label={isSelected ? `${label}, selected` : label}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <QELText style={styles.text}>{label}</QELText>
      {isSelected && <Icon name="check" width={24} height={24} fill={look(theme).accent} />}
    </Pressable>
  );
};

import { ScrollView, View } from 'react-native';
import { PhoneEdge } from '@/components/PhoneEdge';
import { QELRadioBtn } from '@/components/QELRadioBtn';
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
  const isNewLoyalty = useAppSelector(({ maintenanceReducer }) => maintenanceReducer.isLoyaltyFlag);
  const [environment, setShownEnvironment] = useStorage(keys.enviornment);
  const [brand, setShownBrand] = useStorage(keys.brand);

  const takeEnvironment = async (id: string) => {
    setShownEnvironment(id);
    setEnvironment(id);
    // changing the environment resets the loyalty version
    setLoyaltyVersion(isNewLoyalty);
    await storeAsyncData(keys.enviornment, id);
    if (id !== 'stag') backHandler();
  };
  const takeBrand = async (id: string) => {
    setShownBrand(id);
    await storeAsyncData(keys.brand, id);
    backHandler();
  };
  return (
    <View style={styles.page} testID={tID('qelenvswitch/closed_modal')}>
      <QELTopNavigation title={t('envSwith.environmentChange')} leftIcon="arrow-left" onIconClick={backHandler} />
      <ScrollView contentContainerStyle={styles.content}>
        <View role="radiogroup">
          {Object.entries(environments).map(([id, { label }]) => (
            <Row key={id} label={label} isSelected={id === environment} onPress={() => void takeEnvironment(id)} />
          ))}
        </View>
        <QELText accessibilityRole="header" style={styles.heading}>
          Brands
        </QELText>
        <View role="radiogroup">
          {brands.map(({ id, label }) => (
            <Row key={id} label={label} isSelected={id === (brand || brandName())} onPress={() => void takeBrand(id)} />
          ))}
        </View>
        <PhoneEdge />
      </ScrollView>
    </View>
  );
};

const Row = ({ label, ...props }: { label: string; isSelected: boolean; onPress: () => void }) => {
  const { theme } = useTheme();
  const styles = envswitchstyles(theme);
  return (
    <QELRadioBtn {...props} accessibilityLabel={label} style={styles.row}>
      <QELText style={styles.text}>{label}</QELText>
    </QELRadioBtn>
  );
};

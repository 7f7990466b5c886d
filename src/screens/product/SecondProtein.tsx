import type { ReactNode } from 'react';
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelPDPModifierSectionStyle } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import type { ModifierSection } from './sections';

interface Props {
  section: ModifierSection;
  onToggle: (key: string) => void;
  /** The choices of the second protein. */
  children: ReactNode;
}

/** Offers a second protein, and then to remove it again. */
export const SecondProtein = ({ section, onToggle, children }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const [offer] = section.options;
  if (!offer?.choice.isAvailable) return null;
  const isTaken = offer.quantity > 0;
  const title = isTaken ? 'productDetail.removeSecondProtien' : 'productDetail.addSecondProtien';
  const press = () => {
    onToggle(offer.key);
    analyticsClick(clickName(title), eventsConstants.screenName.pdp);
  };
  return (
    <>
      {children}
      <View style={qelPDPModifierSectionStyle(theme).secondProteinContainer}>
        <QELButton
          kind="second"
          title={t(title)}
          iconName={isTaken ? 'minus-icon' : 'plus-icon'}
          onPress={press}
          testID={tID(`PDPModifierSectionProps/${isTaken ? 'removeSecondProtien' : 'addSecondProtien'}`)}
        />
      </View>
    </>
  );
};

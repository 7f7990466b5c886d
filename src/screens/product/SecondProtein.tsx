/*
 * Offers one extra choice through a button that both adds and removes it. The first option of the
 * section is the offer, and its quantity tells which of the two the button does next. The choices
 * that belong to it come in as children and stand above the button.
 */
import { type ReactNode, useRef } from 'react';
import { type HostInstance, View } from 'react-native';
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
  const choices = useRef<HostInstance>(null);
  const [offer] = section.options;
  // Covers a section without options as well as an offer that is unavailable. The children
  // disappear with the button.
  if (!offer?.choice.isAvailable) return null;
  const isSelected = offer.quantity > 0;
  const title = isSelected ? 'productDetail.removeSecondProtien' : 'productDetail.addSecondProtien';
  // Uses the values of the render in which the button was pressed. So isSelected is still the
  // state before the toggle, and the click is reported under the title the guest saw, not under
  // the new one.
  const press = () => {
    onToggle(offer.key);
    // the choices push the button out of sight; in a browser the tab key continues with them
    if (!isSelected) choices.current?.focus();
    analyticsClick(clickName(title), eventsConstants.screenName.pdp);
  };
  return (
    <>
      <View ref={choices} role="group" aria-label={offer.choice.name} tabIndex={-1}>
        {children}
      </View>
      <View style={qelPDPModifierSectionStyle(theme).secondProteinContainer}>
        <QELButton
          kind="second"
          title={t(title)}
          iconName={isSelected ? 'minus-icon' : 'plus-icon'}
          onPress={press}
          testID={tID(
            isSelected ? 'PDPModifierSectionProps/removeSecondProtien' : 'PDPModifierSectionProps/addSecondProtien',
          )}
        />
      </View>
    </>
  );
};

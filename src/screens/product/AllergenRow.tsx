/*
 * Shows the icons of a product's allergens that concern the guest, and a dialog that spells them
 * out. The hook reduces the product's allergen names to the relevant entries, and row and dialog
 * both draw from that one list. Whether the dialog is open is state of the row, which hands down a
 * function to close it.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { Prompt } from '@/components/Prompt';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { allergenStyles } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Allergen } from '@/types/customer';
import { tID } from '@/utils/testId';
import { useAvoidedAllergens } from './useAvoidedAllergens';

/** The allergens in a product that the guest avoids; a press explains them. Hidden if there are none. */
export const AllergenRow = ({ allergenNames }: { allergenNames: readonly string[] }) => {
  const { theme } = useTheme();
  const styles = allergenStyles(theme);
  const { t } = useTranslation();
  const allergens = useAvoidedAllergens(allergenNames);
  const [isOpen, setOpen] = useState(false);
  // This return must stay below the hooks: the list can change between empty and filled, and React
  // needs the same hooks on every render.
  if (allergens.length === 0) return null;
  const close = () => setOpen(false);
  // The icons carry no text, so the label names them: for Milk and Soy it is the heading followed
  // by ", Milk, Soy". The dialog sits beside the pressable row, not within it.
  return (
    <>
      <Pressable
        role="button"
        aria-label={[t('allergens.allergens'), ...allergens.map(({ title }) => title)].join(', ')}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        testID={tID('qelallergenpdp/allergens')}
      >
        <QELText style={styles.titleText}>{t('allergens.allergens')}</QELText>
        {allergens.map(({ id, icon }) => (
          <Picture key={id} uri={icon} style={styles.mark} />
        ))}
        <Icon name="info-iicon" width={18} height={18} fill={look(theme).ink} />
      </Pressable>
      <QELModal
        isVisible={isOpen}
        onClose={close}
        Content={<QELUserAllergens allergens={allergens} onCloseModal={close} />}
      />
    </>
  );
};

/** Lists them. */
const QELUserAllergens = ({
  allergens,
  onCloseModal,
}: {
  /**
   * Handed over by the row instead of being looked up again, so the dialog lists exactly the icons
   * that were pressed.
   */
  allergens: readonly Allergen[];
  onCloseModal: () => void;
}) => {
  const { theme } = useTheme();
  const styles = allergenStyles(theme);
  const { t } = useTranslation();
  // There are no buttons, so closing goes through `onClose`. In the list, `key` is a field of the
  // allergen, while `id` serves as React's key. The text is joined without a space, so any gap has
  // to come from the translation.
  return (
    <Prompt
      iconName="peanut-icon"
      title={t('accountLanding.allergenAndSensitivities')}
      buttons={[]}
      onClose={onCloseModal}
      testID={tID('qeladdpromo/view')}
      testIDs={{ title: tID('qeluserAllergens/title'), close: tID('qelallergenmodal/back') }}
    >
      <View style={styles.list}>
        {allergens.map(({ id, key, icon }) => (
          <View key={id} style={styles.row}>
            <Picture uri={icon} style={styles.mark} />
            <QELText style={styles.titleText}>{key.toLowerCase() + t('allergens.sensitive')}</QELText>
          </View>
        ))}
      </View>
    </Prompt>
  );
};

/*
 * Adds a number to the straws switch. The switch and the confirmed number live in the store, while
 * the number being edited lives in this component until the user confirms it. That local number
 * also decides whether the sheet is open: zero means closed, and anything above means open.
 * Editing therefore starts by copying the stored count, and closing sets the local number back to
 * zero.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Prompt } from '@/components/Prompt';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { Stepper } from '@/components/Stepper';
import { includeCart } from '@/config/appConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { setIncludeStraws, totalStraws } from '@/store/cart/slice';
import { cartstyles, qelincludeincartstyle } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { UtensilRow } from './UtensilRow';

/** Offers straws and asks how many. */
export const QELIncludeStraws = () => {
  const { theme } = useTheme();
  const styles = qelincludeincartstyle(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isIncluded = useAppSelector(({ cartReducer }) => cartReducer.isIncludeStraws);
  // With a count of 3, the edit button sets newCount to 3, which opens the sheet. Two presses on
  // minus and a confirmation store 1, while closing the sheet instead leaves 3 in the store.
  const count = useAppSelector(({ cartReducer }) => cartReducer.strawsCount);
  /** The number in the open sheet. */
  const [newCount, setNewCount] = useState(0);

  // Runs for both directions of the switch.
  const include = (isWanted: boolean) => {
    dispatch(setIncludeStraws(isWanted));
    // Going back to one here means that switching straws off and on again does not bring back an
    // earlier number.
    dispatch(totalStraws(1));
  };
  // Since the sheet is open only above zero, the number stored here is at least one.
  const confirm = () => {
    dispatch(totalStraws(newCount));
    // Closes the sheet, as its visibility is derived from this number.
    setNewCount(0);
  };

  return (
    <UtensilRow
      label={t('additionalIncludeInCart.includeStraw')}
      isIncluded={isIncluded}
      onChange={include}
      testID={tID('qelincludeincart/includeStraws-toggel')}
      testIDs={{ label: tID('qelincludeincart/include-straws') }}
    >
      {isIncluded && (
        <View style={[styles.row, styles.additionalTextContanier]}>
          <QELText style={styles.strawsCount} testID={tID('qelincludestraws.straw')}>
            {count} {count > 1 ? includeCart.straws : includeCart.straw}
          </QELText>
          <Pressable
            role="button"
            aria-label={t('additionalIncludeInCart.selectNumberofStraws')}
            onPress={() => setNewCount(count)}
            testID={tID('qelincludestraws/editButton')}
            style={cartstyles(theme).actionButton}
          >
            <QELText style={cartstyles(theme).textStyle}>{t('additionalIncludeInCart.edit')}</QELText>
          </Pressable>
        </View>
      )}
      <QELModal
        isVisible={newCount > 0}
        onClose={() => setNewCount(0)}
        Content={
          <Prompt
            title={t('additionalIncludeInCart.selectNumberofStraws')}
            buttons={[{ title: t('additionalIncludeInCart.confirm'), onPress: confirm, testID: 'confirmButton' }]}
            onClose={() => setNewCount(0)}
            testIDs={{ title: tID('qelincludestraws.selectStraws'), close: tID('qelIncludestraws/closebutton') }}
          >
            <Stepper
              value={newCount}
              name={t('additionalIncludeInCart.straw')}
              onChange={(by) => setNewCount(newCount + by)}
              style={styles.modifyStrawsContainer}
              testIDs={{
                decrease: tID('qelIncludestraws/minusButton'),
                number: tID('qelIncludestraws/strawCount'),
                increase: tID('qelIncludestraws/addButton'),
              }}
            />
          </Prompt>
        }
      />
    </UtensilRow>
  );
};

/*
 * Lets someone switch allergens on and off, either as the menu's filter or as preferences saved in
 * the account. The saved list comes from the store, the edits are kept apart by allergen id, and
 * the list on screen is worked out from both at each render. Saving sends the edits to the cart
 * slice or to the account service, reports what changed, closes the page and leaves a toast for
 * the screen that follows. A failed save keeps the page open with the error in its own toast area.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELInformationProductCategory } from '@/components/menu/QELInformationProductCategory';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import {
  QELToastMessage,
  showToastAfterClosing,
  showToastInArea,
  type ToastHandle,
} from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useConfirmLeave } from '@/hooks/useConfirmLeave';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useRecordEdits } from '@/hooks/useRecordEdits';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsAllergenUser } from '@/services/analytics';
import { applyAllergens } from '@/store/cart/slice';
import { success } from '@/store/operation';
import { qelaccountstyles } from '@/styles/accountMenu';
import { useTheme } from '@/theme/ThemeProvider';
import type { Outcome } from '@/types/outcome';
import { type AllergenChanges, applyAllergenChanges, enabledById } from '@/utils/allergens';
import { tID } from '@/utils/testId';
import { SettingRow } from './SettingRow';
import { UnsavedChangesSheet } from './UnsavedChangesSheet';

/**
 * The isFromMenu flag decides where the list is loaded from, where it is saved, what the button
 * says and when the success toast appears. A change to one of these paths usually has to be
 * checked against the other.
 */
export const AllergenForm = ({ isFromMenu }: { isFromMenu: boolean }) => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backHandler } = useNavigations();
  const { setAllergenceThunk: saveAllergens } = useUser();
  const { savedAllergens, isLoading, load } = useSavedAllergens(isFromMenu);
  const edits = useRecordEdits(enabledById(savedAllergens));
  const toast = useRef<ToastHandle>(null);
  const [isBusy, run] = useBusyButton();
  const leaving = useConfirmLeave(edits.hasUnsavedChanges);
  // Derived and never stored: the saved list with the edited switches laid over it. It drives the
  // rows and is also what save compares with the saved list.
  const chosen = applyAllergenChanges(savedAllergens, edits.values);

  // Both branches give an Outcome, so save can treat them alike. The menu branch is a plain
  // dispatch wrapped in success and gets the complete list with the changes applied; the account
  // branch passes on just the changes.
  const send = async (changes: AllergenChanges): Promise<Outcome<unknown>> =>
    isFromMenu
      ? success(dispatch(applyAllergens(applyAllergenChanges(savedAllergens, changes))))
      : saveAllergens(changes);
  const save = async () => {
    // Compares by position, so applyAllergenChanges has to keep the order of the saved list. Both
    // lists belong to the render in which the button was pressed, so a store update during the
    // save does not alter the result.
    const changed = chosen.filter(({ enable }, index) => enable !== savedAllergens[index]?.enable);
    // Splits the changed rows by their new state. Switching Milk on and Eggs off gives enabled
    // ['Milk'] and disabled ['Eggs']. The defaults never take effect, since map returns two arrays
    // here.
    const [enabled = [], disabled = []] = [true, false].map((isOn) =>
      changed.filter(({ enable }) => enable === isOn).map(({ title }) => title),
    );
    // Nothing below runs until the save has succeeded. After a failure the page stays open, so the
    // member can try again.
    const outcome = await edits.save(send);
    if (!outcome.ok) return showToastInArea(toast, { type: 'error', message: outcome.message });
    analyticsAllergenUser(enabled, disabled);
    leaving.finish();
    // In the menu the toast needs at least one allergen newly switched on; only switching Milk off
    // closes the page silently. In the account it follows each successful save. This page's own
    // toast area closes with it, hence the other function.
    if (enabled.length || !isFromMenu)
      showToastAfterClosing({
        message: t('allergens.allergenseSetToast'),
        timeout: 6000,
        testID: 'allergens/allergenseSetToast',
      });
  };

  // The error page needs both conditions. An empty list that is still loading shows six
  // placeholders instead, and a list already in the store stays visible during a reload and after
  // a failed one.
  if (!isLoading && !savedAllergens.length) return <QELNetworkError onTryAgainPress={load} onBackPress={backHandler} />;
  return (
    <View style={styles.page}>
      <QELTopNavigation
        title={t('allergens.allergenAndSensitivities')}
        leftIcon="arrow-left"
        testIDs={{ back: tID('qelAllergens/back'), title: tID('qelpersonalinfo/personalinfo') }}
        onIconClick={backHandler}
      />
      <QELToastMessage ref={toast} inFlow />
      <ScrollView contentContainerStyle={styles.content}>
        <QELText style={styles.note}>{t('accountLanding.allergensDescription')}</QELText>
        {chosen.map(({ id, key, icon, enable }) => (
          <SettingRow
            key={id}
            mark={<Picture uri={icon} style={styles.mark} />}
            title={`${key.toLowerCase()}${t('allergens.sensitive')}`}
            isOn={enable}
            onChange={(isOn) => edits.setValues((others) => ({ ...others, [id]: isOn }))}
            // the page closes with the saved values
            disabled={isBusy}
            testID="switch push"
          />
        ))}
        {!savedAllergens.length &&
          [0, 1, 2, 3, 4, 5].map((index) => (
            <View key={index} style={styles.row}>
              <QELShimmerPlaceholder shimmerStyle={styles.rowPlaceholder} />
            </View>
          ))}
        <QELInformationProductCategory text="allergens.allergensBottomText" />
      </ScrollView>
      <Footer>
        <QELButton
          title={t(isFromMenu ? 'allergens.apply' : 'allergens.saveChanges')}
          onPress={() => run(save)}
          disabled={!edits.isChanged}
          busy={isBusy}
          testID={tID('qelallergens/saveChanges')}
        />
      </Footer>
      <UnsavedChangesSheet {...leaving} />
    </View>
  );
};

/** The selection to start with: the menu's filter, or in the account what the service has saved. */
const useSavedAllergens = (isFromMenu: boolean) => {
  const menuAllergens = useAppSelector(({ cartReducer }) => cartReducer.allergens);
  const accountAllergens = useAppSelector(({ userReducer }) => userReducer.preferences);
  const { getAllPrefernces: getAllergens, loadMenuAllergenFilter } = useUser();
  // Starts as true so that the error page does not flash up before the first load begins. It stays
  // true when the load is skipped, which does no harm because the form reads it only together with
  // an empty list.
  const [isLoading, setLoading] = useState(true);
  // Serves the first load and the retry button. The loaded list arrives through the selectors
  // above, not through the promise, which only tells when to end the loading state.
  const load = async () => {
    setLoading(true);
    await (isFromMenu ? loadMenuAllergenFilter() : getAllergens());
    setLoading(false);
  };
  useOnChange([], () => {
    // The menu keeps a filter that is already in the store and loads only an empty one. The
    // account loads at the start even if the store holds preferences.
    if (!isFromMenu || !menuAllergens.length) void load();
  });
  return { savedAllergens: isFromMenu ? menuAllergens : accountAllergens, isLoading, load };
};

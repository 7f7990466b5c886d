import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { LeaveQuestion } from '@/components/account/LeaveQuestion';
import { toastOverAll } from '@/components/account/QELSignedInToast';
import { SettingRow } from '@/components/account/SettingRow';
import { Footer } from '@/components/Footer';
import { QELInformationProductCategory } from '@/components/menu/QELInformationProductCategory';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useEdits } from '@/hooks/useEdits';
import { useLeaveQuestion } from '@/hooks/useLeaveQuestion';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsAllergenUser } from '@/services/analytics';
import { applyAllergens } from '@/store/cart/slice';
import { done } from '@/store/operation';
import { markAllergens } from '@/store/user/preferences';
import { qelaccountstyles } from '@/styles/accountMenu';
import { useTheme } from '@/theme/ThemeProvider';
import type { Outcome } from '@/types/outcome';
import { type AllergenChanges, enabledById, withChanges } from '@/utils/allergens';
import { tID } from '@/utils/testId';

export const AllergenForm = ({ isFromMenu }: { isFromMenu: boolean }) => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backHandler } = useNavigations();
  const { saveAllergens } = useUser();
  const { known, isLoading, load } = useKnownAllergens(isFromMenu);
  const edits = useEdits(enabledById(known));
  const toast = useRef<ToastHandle>(null);
  const [isBusy, run] = useBusy();
  const leaving = useLeaveQuestion(edits.wouldLose);
  const chosen = withChanges(known, edits.values);

  const keep = async (changes: AllergenChanges): Promise<Outcome<unknown>> =>
    isFromMenu ? done(dispatch(applyAllergens(withChanges(known, changes)))) : saveAllergens(changes);
  const save = async () => {
    const changed = chosen.filter(({ enable }, place) => enable !== known[place]?.enable);
    const [enabled = [], disabled = []] = [true, false].map((isOn) =>
      changed.filter(({ enable }) => enable === isOn).map(({ title }) => title),
    );
    const saved = await edits.save(keep);
    if (!saved.ok) return toastAt(toast, { type: 'error', message: saved.message });
    analyticsAllergenUser(enabled, disabled);
    if (enabled.length || !isFromMenu)
      toastOverAll({
        message: t('allergens.allergenseSetToast'),
        timeout: 6000,
        testID: 'allergens/allergenseSetToast',
      });
    leaving.finish();
  };

  if (!isLoading && !known.length) return <QELNetworkError onTryAgainPress={load} onBackPress={backHandler} />;
  return (
    <View style={styles.page}>
      <QELTopNavigation
        title={t('allergens.allergenAndSensitivities')}
        leftIcon="arrow-left"
        leftAccessibilityTestID={tID('qelAllergens/back')}
        onIconClick={backHandler}
      />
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
          />
        ))}
        {!known.length &&
          [0, 1, 2, 3, 4, 5].map((place) => (
            <View key={place} style={styles.row}>
              <QELShimmerPlaceholder shimmerStyle={styles.rowPlace} />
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
      <QELToastMessage ref={toast} />
      <LeaveQuestion {...leaving} />
    </View>
  );
};

/** The selection to start with: the menu's filter, or in the account what the service has saved. */
const useKnownAllergens = (isFromMenu: boolean) => {
  const dispatch = useAppDispatch();
  const ofMenu = useAppSelector(({ cartReducer }) => cartReducer.allergens);
  const ofAccount = useAppSelector(({ userReducer }) => userReducer.preferences);
  const { getAllergens } = useUser();
  const [isLoading, setLoading] = useState(true);
  const load = async () => {
    setLoading(true);
    await (isFromMenu ? dispatch(markAllergens()) : getAllergens());
    setLoading(false);
  };
  useOnChange([], () => {
    if (!isFromMenu || !ofMenu.length) void load();
  });
  return { known: isFromMenu ? ofMenu : ofAccount, isLoading, load };
};

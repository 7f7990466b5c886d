import { useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { QelAddInstructions } from '@/components/address/QelAddInstructions';
import { QELCheckBox } from '@/components/QELCheckBox';
import { QELText } from '@/components/QELText';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { setDriverNote } from '@/store/cart/slice';
import { instructionsStyles } from '@/styles/address';
import { useTheme } from '@/theme/ThemeProvider';
import { driverNoteOf } from './driverNote';
import type { useRunningChanges } from './useRunningChanges';

/** The instructions for the driver. A member can save them with the address. */
export const DriverInstructions = ({ runChange }: Pick<ReturnType<typeof useRunningChanges>, 'runChange'>) => {
  const { theme } = useTheme();
  const styles = instructionsStyles(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { getSavedAddress } = useUser();
  const { saved, ...value } = useAppSelector(driverNoteOf, shallowEqual);
  const isNoteKnown = useAppSelector(({ userReducer }) => userReducer.savedAddress.length > 0) || value.note !== '';
  const firstLoad = useRef<Promise<unknown>>(undefined);
  useLoadIfMember(() => {
    const loading = getSavedAddress();
    // an order that is placed meanwhile waits for a saved note that the phone does not know yet
    if (!isNoteKnown) firstLoad.current ??= runChange(loading, false);
    return loading;
  }, 'address');
  const change = (changes: Omit<Parameters<typeof setDriverNote>[0], 'address'>) =>
    dispatch(setDriverNote({ address: value.address, ...changes }));
  return (
    <QelAddInstructions
      title={t('checkout.addinstructions')}
      value={value}
      onChange={({ dropOff, note }) =>
        // a changed note may be meant only for this order. Without a saved address there is no box, so nothing is saved
        change(note === value.note ? { dropOff, isKept: value.isKept } : { note, isKept: false })
      }
    >
      {saved && (
        <QELCheckBox
          isChecked={value.isKept}
          onPress={() => {
            change({ isKept: !value.isKept });
            // the state before the press
            analyticsClick(value.isKept ? 'Address Selected' : 'Address UnSelected', 'Save Address');
          }}
          accessibilityLabel={t('checkout.saveInformation')}
          style={styles.keep}
          testID="checkbox"
        >
          <QELText style={styles.keepText}>{t('checkout.saveInformation')}</QELText>
        </QELCheckBox>
      )}
    </QelAddInstructions>
  );
};

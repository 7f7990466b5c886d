import { StyleSheet, View } from 'react-native';
import { findStore } from '@/components/orderSetup/ways';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { StoreClosedModal } from '@/components/StoreClosedModal';
import { salutationCollections } from '@/config/salutations';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { t } from '@/i18n/translate';
import { isTempClose } from '@/store/homepage/slice';
import { setMenuIconClicked } from '@/store/menu/slice';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { willStoreAvailble } from '@/utils/hours';
import { getSelectedStore } from '@/utils/storeSelection';

/** A greeting, for now; and the reason for whom the menu has sent here because their restaurant takes no orders. */
export const Home = () => {
  const { theme } = useTheme();
  const dispatch = useAppDispatch();
  const isSentHere = useAppSelector(
    ({ homepageReducer, menuReducer }) => homepageReducer.isTempClose || menuReducer.isMenuClicked,
  );
  const store = useAppSelector(({ cartReducer }) => getSelectedStore(cartReducer));
  const dismiss = () => {
    dispatch(isTempClose(false));
    dispatch(setMenuIconClicked(false));
  };
  const findAnother = () => {
    dismiss();
    findStore();
  };
  const greeting = salutationCollections().generalSalutation.guestUser[0]?.text;
  return (
    <View style={styles.page}>
      <QELText style={[theme.text.headLine2_bold, styles.greeting]} accessibilityRole="header">
        {greeting}
      </QELText>
      <QELModal
        isVisible={isSentHere}
        onClose={dismiss}
        Content={<StoreClosedModal {...reasonOf(store)} onFindLocationClick={findAnother} closeModal={dismiss} />}
      />
    </View>
  );
};

const { TEMPORARILY_CLOSED, PERMANENTLY_CLOSED } = serviceConstants.errorDetails;

const reasonOf = (store: StoreLocation | null) => {
  const { isPermanentlyClosed, isOnlineOrderingUnavailable } = store ? willStoreAvailble(store) : {};
  if (isPermanentlyClosed) return { validateCartErrorCode: PERMANENTLY_CLOSED };
  return isOnlineOrderingUnavailable
    ? { validateCartErrorCode: PERMANENTLY_CLOSED, message: t('modal.thisLoctionIsNotAvailableForOnlineOrdering') }
    : { validateCartErrorCode: TEMPORARILY_CLOSED };
};

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: 20 },
  greeting: { textAlign: 'center' },
});

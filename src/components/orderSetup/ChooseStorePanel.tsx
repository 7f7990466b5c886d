/*
 * Fills the shared message panel with a map icon, a request to set a location and one button that
 * opens the store search. It needs no props from its parent.
 */
import { useTranslation } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import { MessagePanel } from '../MessagePanel';
import { openStoreSearch } from './openStoreSearch';

/** Asks the guest to choose a restaurant. */
export const ChooseStorePanel = () => {
  const { t } = useTranslation();
  return (
    <MessagePanel
      iconName="locations-map"
      title={t('location.setLocationMessage')}
      message={t('location.setLocationSubtext')}
      button={{ title: t('home.selectLocation'), onPress: openStoreSearch, testID: tID('qelmenu/selectLocation') }}
    />
  );
};

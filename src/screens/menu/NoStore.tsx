/*
 * Shows a panel that asks for a restaurant to be chosen. Its button starts the store search and
 * appears only if that screen is built; otherwise the panel has its texts but no button.
 */
import { findStore } from '@/components/orderSetup/ways';
import { StatePanel } from '@/components/StatePanel';
import { isBuilt } from '@/hooks/rootNavigation';
import { useTranslation } from '@/i18n/translate';
import { tID } from '@/utils/testId';

/** Invites somebody to choose a restaurant, without which there is no menu. */
export const NoStore = () => {
  const { t } = useTranslation();
  return (
    <StatePanel
      iconName="locations-map"
      title={t('location.setLocationMessage')}
      message={t('location.setLocationSubtext')}
      button={
        isBuilt('QELStoreSearch')
          ? { title: t('home.selectLocation'), onPress: findStore, testID: tID('qelmenu/selectLocation') }
          : undefined
      }
    />
  );
};

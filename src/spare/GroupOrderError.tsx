/** Not used yet. Not part of the app's bundle. */

import { MessagePanel } from '@/components/MessagePanel';
import { useTranslation } from './translate';

/** Says that a group order could not be created. */
export const GroupOrderError = ({ onTryAgainPress }: { onTryAgainPress: () => void }) => {
  const { t } = useTranslation();
  return (
    <MessagePanel
      iconName="tomato-splat"
      title={t('networkError.groupOrderWentRogue')}
      message={t('networkError.groupOrdersystemHiccup')}
      button={{ title: t('networkError.tryAgain'), onPress: onTryAgainPress }}
    />
  );
};

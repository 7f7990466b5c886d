/*
 * Shows a full message with a button in place of a list that failed to load; it keeps no state and
 * leaves the new attempt, and its own removal, to the caller through onTryAgain.
 */
import { MessagePanel } from '@/components/MessagePanel';
import { screenNames } from '@/config/appConstants';
import { useTranslation } from '@/i18n/translate';
import { tID } from '@/utils/testId';

/** Replaces restaurants that could not be loaded. */
export const SearchFailed = ({ onTryAgain }: { onTryAgain: () => void }) => {
  const { t } = useTranslation();
  return (
    <MessagePanel
      iconName="tomato-splat"
      screen={screenNames.somethingWrong}
      title={t('networkError.wentRogue')}
      message={`${t('networkError.systemHiccup')}\n${t('networkError.tryAgainLater')}`}
      button={{ title: t('networkError.tryAgain'), onPress: onTryAgain, testID: tID('qelnetworkerror/tryagain') }}
    />
  );
};

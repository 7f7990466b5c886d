/*
 * Shows a message that quotes the search text without its outer spaces. The translated parts are
 * joined to it directly, so any space or quotation mark around it must come from the translations.
 */
import { MessagePanel } from '@/components/MessagePanel';
import { screenNames } from '@/config/appConstants';
import { useTranslation } from '@/i18n/translate';
import { tID } from '@/utils/testId';

/** Replaces the menu if a search has no results. */
export const QELMenuSearchEmpty = ({ searchText }: { searchText: string }) => {
  const { t } = useTranslation();
  return (
    <MessagePanel
      iconName="tomato-splat"
      screen={screenNames.somethingWrong}
      title={t('menuSearch.noResults')}
      testID={tID('qelmenusearchempty/main-container')}
      message={`${t('menuSearch.noResultsSubText')}${searchText.trim()}${t('menuSearch.dot')}`}
    />
  );
};

/*
 * Picks what to show in place of a list without entries: shimmer rows while loading, an error with
 * a retry button after a failure, otherwise the caller's text for an empty list.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import type { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useTranslation } from '@/i18n/translate';
import { accountCardStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { CardsPlaceholder } from '../CardPlaceholders';

/**
 * The progress type is taken from the hook itself, so a change of its states reaches this type
 * too.
 */
export interface ListLoading {
  progress: ReturnType<typeof useLoadIfMember>['progress'];
  reload: () => Promise<void>;
}

interface Props extends ListLoading {
  /** The text of an empty list. */
  empty: string;
  testID: string;
}

/** Replaces a list that is loading, failed or empty. */
export const ListPlaceholder = ({ progress, reload, empty, testID }: Props) => {
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  // This return has to stay below the hooks, because React needs the same hooks to run on every
  // render.
  if (progress === 'loading') return <CardsPlaceholder />;
  // Any progress other than loading or failed counts as an empty list, so callers must render this
  // only when they have no entries.
  const hasFailed = progress === 'failed';
  return (
    <View style={styles.empty} testID={testID}>
      <QELText style={styles.emptyText} testID={tID('qelemptycardview/description')}>
        {hasFailed ? t('serviceErrorMessages.somethingWentWrong') : empty.trim()}
      </QELText>
      {hasFailed && <QELButton kind="link" title={t('networkError.tryAgain')} onPress={reload} />}
    </View>
  );
};

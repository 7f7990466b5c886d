/*
 * Renders restaurants in a virtualized list with a separator between them and asks the parent for
 * more at the end. Paging itself belongs to the parent: it supplies the items, the loading flag
 * and the callback, and this component only decides whether the callback is connected. The footer
 * is a spinner while a page loads and the bottom inset otherwise.
 */
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { ActivityIndicator, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { serviceConst } from '@/config/serviceConst';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelsearchliststyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { QELSearchItem } from './QELSearchItem';

/**
 * These props go to FlashList unchanged.
 */
interface Props extends Pick<FlashListProps<StoreLocation>, 'ListHeaderComponent' | 'testID' | 'accessibilityLabel'> {
  searchlistItems: readonly StoreLocation[];
  /** The next page is loading. */
  dataLoading?: boolean;
  /** Called at the end of the list, to load more. */
  triggerNextSetData?: () => void;
}

/** A list of restaurants that fills the rest of the screen. It must be inside a `RestaurantActionsProvider`. */
export const QELSearchList = ({ searchlistItems: stores, dataLoading, triggerNextSetData, ...list }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const styles = qelsearchliststyles(theme);
  // Fewer restaurants than one page means there is nothing more to load. If the limit were 20, 12
  // restaurants would disconnect the callback and 20 would connect it. The total is compared, so
  // it stays connected after later pages, even a short one.
  const hasMore = stores.length >= serviceConst.defaultLimit;
  return (
    <FlashList
      {...list}
      role="group"
      data={stores}
      keyExtractor={({ vxltId }) => vxltId}
      renderItem={({ item }) => <QELSearchItem listItem={item} />}
      ItemSeparatorComponent={() => <View style={styles.sepratorView} />}
      onEndReached={hasMore ? triggerNextSetData : undefined}
      onEndReachedThreshold={0.01}
      ListFooterComponent={
        dataLoading ? (
          <ActivityIndicator
            aria-label={t('accessiblityLabel.loading')}
            style={styles.footer}
            color={look(theme).chosen}
          />
        ) : (
          BottomInset
        )
      }
      keyboardShouldPersistTaps="handled"
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.mainView}
    />
  );
};

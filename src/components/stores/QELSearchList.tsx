import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { ActivityIndicator, View } from 'react-native';
import { serviceConst } from '@/config/serviceConst';
import { useTranslation } from '@/i18n/translate';
import { look } from '@/styles/look';
import { qelsearchliststyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { PhoneEdge } from '../PhoneEdge';
import { QELSearchItem } from './QELSearchItem';

interface Props extends Pick<FlashListProps<StoreLocation>, 'ListHeaderComponent' | 'testID' | 'accessibilityLabel'> {
  searchlistItems: readonly StoreLocation[];
  /** A further page is on its way. */
  dataLoading?: boolean;
  /** The guest has come to the end of a list that may go on. */
  triggerNextSetData?: () => void;
}

/** Restaurants one below the other, inside a `StoreChooser`; takes the room that is left of the screen. */
export const QELSearchList = ({ searchlistItems: stores, dataLoading, triggerNextSetData, ...list }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const styles = qelsearchliststyles(theme);
  const mayGoOn = stores.length >= serviceConst.defaultLimit;
  return (
    <FlashList
      {...list}
      role="group"
      data={stores}
      keyExtractor={({ vxltId }) => vxltId}
      renderItem={({ item }) => <QELSearchItem listItem={item} />}
      ItemSeparatorComponent={() => <View style={styles.sepratorView} />}
      onEndReached={mayGoOn ? triggerNextSetData : undefined}
      onEndReachedThreshold={0.01}
      ListFooterComponent={
        dataLoading ? (
          <ActivityIndicator
            aria-label={t('accessiblityLabel.loading')}
            style={styles.footer}
            color={look(theme).chosen}
          />
        ) : (
          PhoneEdge
        )
      }
      keyboardShouldPersistTaps="handled"
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.mainView}
    />
  );
};

/*
 * Shows the address an order is brought to, with the building above the line, and a link to enter
 * or edit it. Both texts are marked for masking, since they tell where a person lives or works.
 * The link depends on canFindAddress, so without it the address can only be read.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import type { Setup } from '@/store/cart/selection';
import { qelpickuptabstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELButton } from '../QELButton';
import { QELText } from '../QELText';
import { canFindAddress } from './ways';

interface Props {
  /**
   * An empty line counts as no address: a building alone is not shown, and the link offers to
   * enter one.
   */
  address: Setup['address'];
  onEdit: () => void;
}

/** Where the order is brought. */
export const DeliveryAddress = ({ address: { line, building }, onEdit }: Props) => {
  const { theme } = useTheme();
  const styles = qelpickuptabstyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.addressCardView}>
      {!!line && (
        <View style={styles.addressView} testID={tID('qelorderoverlay/delivery-address')}>
          {!!building && (
            <QELText quantum privacy="mask" style={styles.orderInfoTextStyle}>
              {building}
            </QELText>
          )}
          <QELText quantum privacy="mask" style={styles.orderInfoTextStyle}>
            {line}
          </QELText>
        </View>
      )}
      {canFindAddress() && (
        <QELButton
          kind="link"
          title={t(line ? 'orderinfooverlay.edit' : 'orderinfooverlay.enterAddress')}
          onPress={onEdit}
          testID={tID(line ? 'qelorderoverlay/edit' : 'qelorderoverlay/enter-address')}
        />
      )}
    </View>
  );
};

/*
 * Shows where a delivery order goes: a heading, the street line, the city with postal code, and
 * the driver's instructions when there are some. It holds no state and takes an address that must
 * exist, so the caller decides whether the card appears at all.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import { getFormattedStreetAddress } from '@/utils/address';
import { tID } from '@/utils/testId';
import { capitalizeFirstLetter } from '@/utils/text';

/** The delivery address and the instructions for the driver. */
export const QELDeliveryCard = ({ address }: { address: NonNullable<OrderDetail['deliveryAddress']> }) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  // The parts building, city and postalCode are trimmed during render, so they must be strings; a
  // missing one would throw. The building goes into the street formatter and also forms a second
  // part of the line. An empty part is filtered out before the join, which leaves no stray comma.
  // Empty comments drop the whole instruction block, heading included.
  const { streetAddress1, building, city, postalCode, comments } = address;
  return (
    <View style={[styles.part, styles.partAbove]} testID="qeldeliverycard/Container">
      <QELText
        accessibilityRole="header"
        style={styles.locationTitle}
        testID={tID('qeldeliverycard/delivery-location')}
      >
        {t('confirmation.deliveryLocation')}
      </QELText>
      <QELText quantum privacy="mask" style={styles.strong} testID={tID('qeldeliverycard/locationName')}>
        {[getFormattedStreetAddress(streetAddress1, building), capitalizeFirstLetter(building.trim())]
          .filter(Boolean)
          .join(', ')}
      </QELText>
      <QELText quantum privacy="mask" style={styles.text} testID={tID('qeldeliverycard/postalCode')}>
        {city.trim()}, {postalCode.trim()}
      </QELText>
      {!!comments && (
        <QELText style={styles.text} testID={tID('qeldeliverycard/instruction')}>
          <QELText style={styles.strong} testID={tID('qeldeliverycard/instructions')}>
            {t('confirmation.instructions')}
          </QELText>{' '}
          {comments}
        </QELText>
      )}
    </View>
  );
};

/*
 * Wraps QELButton with a fixed look and text, and reports each press to analytics under the
 * select-location screen. The caller supplies the action.
 */
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { type ButtonProps, QELButton } from '../QELButton';

interface Props extends Pick<ButtonProps, 'busy' | 'testID'> {
  onPress: () => unknown;
}

/** "Find my location", for searches of restaurants and addresses. */
export const QELLocationEnableButton = ({ onPress, ...props }: Props) => {
  const { t } = useTranslation();
  return (
    <QELButton
      {...props}
      kind="second"
      title={t('search.findMyLocationTitle')}
      iconName="find-my-location"
      accessibilityLabel={t('accessiblityLabel.findMyLocation')}
      onPress={() => {
        // The result is not awaited, so the click is reported at once, even while a promise from
        // the handler is still pending.
        void onPress();
        analyticsClick(clickName('search.findMyLocationTitle'), eventsConstants.screenName.selectLocation);
      }}
    />
  );
};

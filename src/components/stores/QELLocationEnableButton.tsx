import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { type ButtonProps, QELButton } from '../QELButton';

interface Props extends Pick<ButtonProps, 'busy' | 'testID'> {
  onPress: () => unknown;
}

/** "Find my location", for searches of restaurants and addresses. */
export const QELLocationEnableButton = ({ onPress, ...props }: Props) => {
  const { t } = useTranslation();
  const title = t('search.findMyLocationTitle');
  return (
    <QELButton
      {...props}
      kind="second"
      title={title}
      iconName="find-my-location"
      accessibilityLabel={t('accessiblityLabel.findMyLocation')}
      onPress={() => {
        void onPress();
        analyticsClick(title, eventsConstants.screenName.selectLocation);
      }}
    />
  );
};

import { useTranslation } from '@/i18n/translate';
import { type ButtonProps, QELButton } from '../QELButton';

/** "Find my location": wherever restaurants or addresses are looked for. */
export const QELLocationEnableButton = (props: Pick<ButtonProps, 'onPress' | 'busy' | 'containerStyle' | 'testID'>) => {
  const { t } = useTranslation();
  return (
    <QELButton
      {...props}
      kind="second"
      title={t('search.findMyLocationTitle')}
      iconName="find-my-location"
      accessibilityLabel={t('accessiblityLabel.findMyLocation')}
    />
  );
};

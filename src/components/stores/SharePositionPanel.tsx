import { useTranslation } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import { MessagePanel } from '../MessagePanel';

interface Props {
  /** The phone could not find its position. */
  hasFailed: boolean;
  onLocate: () => void;
  /** Focuses the search field. */
  onEnterAddress: () => void;
}

/** Replaces a list of restaurants or addresses while the phone's position is unknown. */
export const SharePositionPanel = ({ hasFailed, onLocate, onEnterAddress }: Props) => {
  const { t } = useTranslation();
  if (!hasFailed)
    return (
      <MessagePanel
        iconName="locations-map"
        title={t('location.setLocationMessage')}
        message={t('location.setLocationSubtext')}
        button={{
          title: t('location.switchToMaplist'),
          onPress: onLocate,
          testID: tID('qellocationservicenotenable/enable-location-service'),
        }}
      />
    );
  return (
    <MessagePanel
      iconName="location-not-available"
      title={t('search.locationSharedFailed')}
      button={{
        title: t('modal.enterAddressManually'),
        onPress: onEnterAddress,
        testID: tID('qelmodal/enter-address'),
      }}
      secondButton={{ title: t('modal.trySharingAgain'), onPress: onLocate, testID: tID('qelmodal/try-sharing') }}
    />
  );
};

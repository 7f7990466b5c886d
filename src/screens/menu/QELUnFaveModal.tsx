import { Prompt } from '@/components/Prompt';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Props {
  /** The question, with the name of the dish. */
  message: string;
  onRemove: () => void;
  onClose: () => void;
}

/** Asks before a dish is no favourite any more. */
export const QELUnFaveModal = ({ message, onRemove, onClose }: Props) => {
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="no-fav-item"
      title={t('QELUnFaveModal.removeFaveTitle')}
      message={message}
      buttons={[
        { title: t('QELUnFaveModal.yesRemove'), onPress: onRemove, testID: tID('QELUnFaveModal/yesRemove') },
        { title: t('QELUnFaveModal.noGoBack'), onPress: onClose, testID: tID('QELUnFaveModal/noGoBack') },
      ]}
      onClose={onClose}
      screenName={eventsConstants.screenName.menu}
      titleTestID={tID('qelunfavemodal/title')}
      messageTestID={tID('qelunfavemodal/desc')}
      closeTestID={tID('qelunfavemodal/close')}
    />
  );
};

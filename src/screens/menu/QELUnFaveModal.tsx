/*
 * Shows a prompt with a remove and a go-back button and reports the choice to analytics. It
 * neither removes the favourite nor hides itself; both are left to the callbacks.
 */
import { Prompt } from '@/components/Prompt';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Props {
  /** The question with the dish's name. */
  message: string;
  onRemove: () => void;
  onClose: () => void;
}

/** Asks before a favourite is removed. */
export const QELUnFaveModal = ({ message, onRemove, onClose }: Props) => {
  const { t } = useTranslation();
  // Calls only onRemove and not onClose, so the caller must also close the prompt when it removes
  // the dish.
  const remove = () => {
    onRemove();
    analyticsClick(clickName('QELUnFaveModal.yesRemove'), SCREEN);
  };
  // Shared by the go-back button and the prompt's own close action, so both count as the same
  // click.
  const close = () => {
    onClose();
    analyticsClick('Close', SCREEN);
  };
  return (
    <Prompt
      iconName="no-fav-item"
      title={t('QELUnFaveModal.removeFaveTitle')}
      message={message}
      buttons={[
        { title: t('QELUnFaveModal.yesRemove'), onPress: remove, testID: tID('QELUnFaveModal/yesRemove') },
        { title: t('QELUnFaveModal.noGoBack'), onPress: close, testID: tID('QELUnFaveModal/noGoBack') },
      ]}
      onClose={close}
      testIDs={{
        title: tID('qelunfavemodal/title'),
        message: tID('qelunfavemodal/desc'),
        close: tID('qelunfavemodal/close'),
      }}
    />
  );
};

const SCREEN = eventsConstants.screenName.menu;

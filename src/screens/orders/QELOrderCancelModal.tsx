/*
 * Fills the shared prompt for a cancelled order with two ways on, ordering the dishes again or
 * going home, besides closing it. It keeps no state: the parent runs the actions and passes back
 * progress and refusal as props.
 */
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELErrorContainer } from '@/components/QELErrorContainer';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * Closes the prompt without choosing either button, so it is separate from onReturnToHome.
   */
  onCloseModal: () => void;
  onReorderPress: () => void;
  onReturnToHome: () => void;
  /**
   * Marks just the reorder button as busy. The button for returning home gets no busy flag.
   */
  isBusy: boolean;
  /** Why the dishes could not be ordered again. */
  refusal: string;
}

/** The content of the sheet about an order that the restaurant has cancelled. */
export const QELOrderCancelModal = ({ onCloseModal, onReorderPress, onReturnToHome, isBusy, refusal }: Props) => {
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="cross-color"
      title={t('confirmation.sorryYourOrderCancel')}
      message={t('confirmation.weAplogize')}
      onClose={onCloseModal}
      screenName={eventsConstants.screenName.confirmation}
      testID={tID('qelordercancel/view')}
      testIDs={{
        title: tID('qelordercancel/Sorry-your-order-was-canceled'),
        message: tID('qelordercancel/We-apologize-for-any-inconvenience'),
        close: tID('qelordercancel/close'),
      }}
      buttons={[
        {
          ...titleAndClickName('confirmation.reOrder'),
          onPress: onReorderPress,
          busy: isBusy,
          testID: tID('qelordercancel/re-order'),
        },
        {
          ...titleAndClickName('confirmation.returnToHome'),
          onPress: onReturnToHome,
          testID: tID('qelordercancel/return-to-home'),
        },
      ]}
    >
      {!!refusal && <QELErrorContainer errorText={refusal} />}
    </Prompt>
  );
};

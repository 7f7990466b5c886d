/*
 * Asks for confirmation with a warning, and resets nothing itself. Only the first button calls
 * onPressReset; the second button and closing the prompt both end in onCloseModal. There is no
 * open state in here, so the caller shows the prompt by rendering it.
 */
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Props {
  onPressReset: () => void;
  /**
   * Also runs for the cancel button, so it must leave the choices as they are.
   */
  onCloseModal: () => void;
}

/** Asks before the product is reset to its recipe. */
export const ResetToOriginalModal = ({ onPressReset, onCloseModal }: Props) => {
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="warning"
      title={t('productDetail.resetModelTitle')}
      buttons={[
        {
          ...titleAndClickName('productDetail.yesResetButton'),
          onPress: onPressReset,
          testID: tID('qelresetoriginal/YES-RESET'),
        },
        {
          ...titleAndClickName('productDetail.noCancelButton'),
          onPress: onCloseModal,
          testID: tID('qelresetoriginal/NO-CANCLE'),
        },
      ]}
      onClose={onCloseModal}
      screenName={eventsConstants.screenName.pdp}
      testIDs={{ title: tID('qelresetoriginal/Reset-to-the-original-recipe?'), close: tID('qelresetoriginal/close') }}
    />
  );
};

/*
 * Fills the shared `Prompt` with the question whether to leave the page and a button for each
 * answer. It keeps no state and does not hide itself, so the callbacks must make the parent do
 * that.
 */
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Props {
  goBackPress: () => void;
  /**
   * Used for the cancel button and for the prompt's own closing, so that dismissing the question
   * never counts as a yes.
   */
  onCloseModal: () => void;
}

/** Asks before choices are lost. */
export const QELBackConfirmModal = ({ goBackPress, onCloseModal }: Props) => {
  const { t } = useTranslation();
  // In each button the spread comes first, so the `onPress` and `testID` written after it win over
  // entries of the same name.
  return (
    <Prompt
      iconName="question-icon"
      title={t('Rewards.youWantGoBack')}
      message={t('Rewards.chooseToMenu')}
      buttons={[
        {
          ...titleAndClickName('Rewards.goBack'),
          onPress: goBackPress,
          testID: tID('qelbackconfirmmodal/yes-go-back'),
        },
        {
          ...titleAndClickName('Rewards.noCancel'),
          onPress: onCloseModal,
          testID: tID('qelbackconfirmmodal/no-cancel'),
        },
      ]}
      onClose={onCloseModal}
      screenName={eventsConstants.screenName.menu}
      testID={tID('qelbackconfirm/view')}
      testIDs={{
        title: tID('qelbackconfirmmodal/Are-you-sure-you-want-to-go-back'),
        message: tID('qelbackconfirmmodal/If-you-choose-to-return-to-the-menu-your-items-wont-be-added-to-your-cart'),
        close: tID('qelbackconfirmmodal/close'),
      }}
    />
  );
};

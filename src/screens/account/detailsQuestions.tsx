/*
 * Supplies the contents of three questions about the member's details: saving changes, resetting
 * the password and deleting the account. None of them does the work or knows whether it is open;
 * the caller shows them and acts on the callbacks.
 */
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELSaveModal } from '@/components/QELSaveModal';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

/**
 * Dismissing a question is no part of this, so each question settles for itself what that means.
 */
interface Answers {
  onYes: () => void;
  onNo: () => void;
}

/** Asks before changes are saved. */
export const SaveQuestion = ({ onYes, onNo, close }: Answers & { close: () => void }) => {
  const { t } = useTranslation();
  // onNo and close are separate, so the caller can tell a no from a prompt that was merely closed.
  return (
    <Prompt
      iconName="warning"
      title={t('accessiblityLabel.savingConfirmation')}
      buttons={[
        {
          ...titleAndClickName('confirmSignoutModal.yes'),
          onPress: onYes,
          testID: tID('qelsignoutmodel/yes'),
        },
        {
          ...titleAndClickName('confirmSignoutModal.no'),
          onPress: onNo,
          testID: tID('qelsignoutmodel/no'),
        },
      ]}
      onClose={close}
      screenName={eventsConstants.screenName.personalInfo}
      testID={tID('qelsignoutmodel/view')}
      testIDs={{
        title: tID('qelsignoutmodel/savingConfirmation'),
        close: tID('qelsignoutmodel/test_closed_modal'),
      }}
    />
  );
};

export const ResetQuestion = ({ email, onYes, onNo }: Answers & { email: string }) => {
  const { t } = useTranslation();
  return (
    <QELSaveModal
      titleMessage={t('emailPopup.resetPassword')}
      description={`${t('emailPopup.description')}${email}${t('emailPopup.description1')}`}
      okButtonText="emailPopup.sendMail"
      cancelButtonText="emailPopup.cancel"
      onSaveClosePress={onYes}
      onDiscardPress={onNo}
      onCloseModal={onNo}
    />
  );
};

/**
 * Closing counts as no here, so the deletion is confirmed by its own button and in no other way.
 */
export const DeletionQuestion = ({ onYes, onNo }: Answers) => {
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="warning"
      title={t('personalInfoPage.deleteAccountTitle')}
      message={t('personalInfoPage.deleteAccountSubTitle')}
      buttons={[
        {
          ...titleAndClickName('personalInfoPage.delete'),
          onPress: onYes,
          testID: tID('qelaccountdeletemodal/delete'),
        },
        {
          ...titleAndClickName('personalInfoPage.deleteBtnCancel'),
          onPress: onNo,
          testID: tID('qelaccountdeletemodal/cancel'),
        },
      ]}
      onClose={onNo}
      screenName={eventsConstants.screenName.personalInfo}
      testID={tID('qelaccountdeletemodal/view')}
      testIDs={{
        title: tID('qelaccountdeletemodal/delete-account'),
        message: tID('qelaccountdeletemodal/are-you-sure-you-want-to-continue?'),
        close: tID('qelaccountdeletemodal/close'),
      }}
    />
  );
};

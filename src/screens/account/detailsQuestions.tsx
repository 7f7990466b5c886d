import { Prompt, titled } from '@/components/Prompt';
import { QELSaveModal } from '@/components/QELSaveModal';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Answers {
  yes: () => void;
  no: () => void;
}

/** Asks before changes are saved. */
export const SaveQuestion = ({ yes, no, close }: Answers & { close: () => void }) => {
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="warning"
      title={t('accessiblityLabel.savingConfirmation')}
      buttons={[
        {
          ...titled('confirmSignoutModal.yes'),
          onPress: yes,
          testID: tID('qelsignoutmodel/yes'),
        },
        {
          ...titled('confirmSignoutModal.no'),
          onPress: no,
          testID: tID('qelsignoutmodel/no'),
        },
      ]}
      onClose={close}
      screenName={eventsConstants.screenName.personalInfo}
      testID={tID('qelsignoutmodel/view')}
    />
  );
};

export const ResetQuestion = ({ email, yes, no }: Answers & { email: string }) => {
  const { t } = useTranslation();
  return (
    <QELSaveModal
      titleMessage={t('emailPopup.resetPassword')}
      description={`${t('emailPopup.description')}${email}${t('emailPopup.description1')}`}
      okButtonText="emailPopup.sendMail"
      cancelButtonText="emailPopup.cancel"
      onSaveClosePress={yes}
      onDiscardPress={no}
      onCloseModal={no}
    />
  );
};

export const DeletionQuestion = ({ yes, no }: Answers) => {
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="warning"
      title={t('personalInfoPage.deleteAccountTitle')}
      message={t('personalInfoPage.deleteAccountSubTitle')}
      buttons={[
        {
          ...titled('personalInfoPage.delete'),
          onPress: yes,
          testID: tID('qelaccountdeletemodal/delete'),
        },
        {
          ...titled('personalInfoPage.deleteBtnCancel'),
          onPress: no,
          testID: tID('qelaccountdeletemodal/cancel'),
        },
      ]}
      onClose={no}
      screenName={eventsConstants.screenName.personalInfo}
      testID={tID('qelaccountdeletemodal/view')}
      closeTestID={tID('qelaccountdeletemodal/close')}
    />
  );
};

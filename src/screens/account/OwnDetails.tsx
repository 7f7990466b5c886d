/*
 * Lets members edit their details, ask for a new password or delete the account, with a question
 * before each of these is carried out. One sheet serves the three questions and picks its content
 * by the name it was opened with; a second modal asks about unsaved changes on the way out. The
 * form hook holds the values and does the saving for both ways, and two busy flags keep the tasks
 * from overlapping.
 */
import { Pressable } from 'react-native';
import { BirthdayField } from '@/components/account/BirthdayField';
import { QELEnableBiometric } from '@/components/account/QELEnableBiometric';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { showToastAfterClosing, showToastInArea } from '@/components/QELToastMessage';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useConfirmLeave } from '@/hooks/useConfirmLeave';
import { useNavigations } from '@/hooks/useNavigations';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { hashEmail } from '@/store/user/credentials';
import { qelaccountstyles } from '@/styles/accountMenu';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { DeletionQuestion, ResetQuestion, SaveQuestion } from './detailsQuestions';
import { PersonalFields } from './PersonalFields';
import { useAccountActions } from './useAccountActions';
import { usePersonalForm } from './usePersonalForm';

/** The member's details, the password and the deletion of the account. */
export const OwnDetails = () => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  const form = usePersonalForm();
  const biometricsOwner = useAppSelector(({ userReducer }) => userReducer.biometricsOwner);
  const { details, toast, isChanged, validate } = form;
  const leaving = useConfirmLeave(form.hasUnsavedChanges);
  const sheet = useSheet<'save' | 'reset' | 'delete'>();
  // Covers the tasks confirmed in the sheet: saving in place, resetting and deleting. It does not
  // lock the fields, so typing can go on during such a save; only isClosing does that, because the
  // page then closes with the values being saved.
  const [isWorking, run] = useBusyButton();
  // later changes can be saved on the way out, while the earlier ones are still being saved
  const [isClosing, runAndClose] = useBusyButton();
  // Either kind of work blocks the cancel button and the opening of another question.
  const isBusy = isWorking || isClosing;
  const accountActions = useAccountActions(details.email ?? '', toast);

  const success = {
    message: t('personalInfoPage.saveSuccess'),
    timeout: 6000,
    testID: tID('qelpersonalinfo/save-success'),
  };
  // The sheet is closed completely before the save starts, so the toast appears on a page that is
  // no longer covered. If the save fails, no success is shown and the page stays open.
  const saveHere = async () => {
    await sheet.close();
    if (await form.save()) showToastInArea(toast, success);
  };
  // The question is closed first, so an invalid form is visible again with its errors. Validation
  // comes before the busy state, which would otherwise lock the very fields that need correcting.
  const saveAndLeave = () => {
    leaving.stay();
    if (!validate()) return;
    runAndClose(async () => {
      // A failed save ends here: the page stays open and the edits can still be corrected.
      if (!(await form.save())) return;
      // Unlike the cancel button, this passes openNext on to finish. Finishing must wait for the
      // save, since a page closed earlier could no longer show that it failed.
      leaving.finish(leaving.openNext);
      // The toast area used by saveHere belongs to this page and closes with it, so the message is
      // left for the next screen.
      showToastAfterClosing(success);
    });
  };
  const reportClick = (text: ClickKey) => analyticsClick(clickName(text), eventsConstants.screenName.personalInfo);
  // The click is reported even while a task is running, but the question opens only when none is.
  // This keeps a second save, reset or deletion from starting beside the first.
  const openQuestion = (question: 'save' | 'reset' | 'delete', text: ClickKey) => {
    reportClick(text);
    if (!isBusy) void sheet.show(question);
  };
  const close = () => void sheet.close();

  // The save button stays enabled while busy even if nothing is changed, and openQuestion ignores
  // its presses then. The sheet falls back to the save question for anything but 'delete' and
  // 'reset', also while nothing is shown. Resetting and deleting begin once the sheet has closed.
  // The birthday can be edited only until the stored details contain one, and the biometric switch
  // merely shows whether the stored owner equals the hash of this member's e-mail address.
  return (
    <FormPage
      title={t('accountLanding.personalInfo')}
      onBack={backHandler}
      toast={toast}
      button={{
        title: t('personalInfoPage.save'),
        // An invalid form stops here: with a required name left out, validate returns false, no
        // question opens and no click is reported.
        onPress: () => validate() && openQuestion('save', 'personalInfoPage.save'),
        disabled: !isChanged && !isBusy,
        busy: isBusy,
        testID: tID('qelpersonalinfo/save'),
      }}
      secondButton={{
        title: t('personalInfoPage.cancel'),
        // Calls finish directly instead of backHandler: pressing cancel already answers the
        // question about unsaved changes.
        onPress: () => {
          reportClick('personalInfoPage.cancel');
          leaving.finish();
        },
        disabled: isBusy,
        testID: tID('qelpersonalinfo/cancel'),
      }}
      testIDs={{ back: tID('qelpersonalinfo/back'), title: tID('qelpersonalinfo/personalinfo') }}
    >
      <PersonalFields fieldProps={form.fieldProps} details={details} isClosing={isClosing} />
      <QELTextInput
        label={t('personalInfoPage.password')}
        value="*****"
        isReadOnly
        rightButton={{
          text: t('personalInfoPage.reset'),
          accessibilityLabel: t('emailPopup.resetPassword'),
          onPress: () => openQuestion('reset', 'personalInfoPage.reset'),
        }}
        testIDs={{ right: tID('qelpersonalinfo/change-password') }}
        testID={tID('qelpersonalinfo/password')}
      />
      <BirthdayField
        birthday={form.values.birthday}
        onChange={(birthday) => form.change({ birthday })}
        note={t('personalInfoPage.birthdayInfo')}
        isReadOnly={!!details.birthday}
        disabled={isClosing}
        testID={tID('qelpersonalinfo/birthday')}
      />
      <QELEnableBiometric
        title={t('personalInfoPage.faceIdTouchID')}
        isOn={biometricsOwner === hashEmail(details.email)}
        onChange={() => {}}
        // it is turned on at the sign-in
        disabled
        testIDs={{ title: tID('qelpersonalinfo/faceid-touchid'), toggle: tID('qelpersonalinfo/toggle') }}
      />
      <Pressable
        role="button"
        onPress={() => openQuestion('delete', 'personalInfoPage.deleteAccount')}
        style={({ pressed }) => [styles.link, styles.middle, pressed && styles.pressed]}
        testID={tID('qelpersonalinfo/delete')}
      >
        <QELText style={styles.policyText}>{t('personalInfoPage.deleteAccount')}</QELText>
        <Icon name="chevron-right-small" width={12} height={12} fill={look(theme).ink} />
      </Pressable>
      <QELModal
        {...sheet.modal}
        Content={
          sheet.shown === 'delete' ? (
            <DeletionQuestion onYes={() => run(() => sheet.close().then(accountActions.deleteAccount))} onNo={close} />
          ) : sheet.shown === 'reset' ? (
            <ResetQuestion
              email={details.email ?? ''}
              onYes={() => run(() => sheet.close().then(accountActions.resetPassword))}
              onNo={close}
            />
          ) : (
            <SaveQuestion onYes={() => run(saveHere)} onNo={close} close={close} />
          )
        }
      />
      <QELModal
        isVisible={leaving.isAsked}
        onClose={leaving.stay}
        Content={<SaveQuestion onYes={saveAndLeave} onNo={leaving.leave} close={leaving.stay} />}
      />
    </FormPage>
  );
};

/*
 * Shows the push and email switches and hands each press to change from useMessages, which also
 * supplies the shown values, the busy state, the toast's ref and the question in the modal.
 * savesAtOnce picks between two layouts: where it is true there are no notes, no save button and
 * no question on leaving, and where it is false the page can have all three. The save button
 * passes leaving.finish to save, which links saving with the leave check.
 */
import { ScrollView, View } from 'react-native';
import { MembersOnly } from '@/components/account/MembersOnly';
import { Footer } from '@/components/Footer';
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELToastMessage } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useConfirmLeave } from '@/hooks/useConfirmLeave';
import { useNavigations } from '@/hooks/useNavigations';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { qelaccountstyles } from '@/styles/accountMenu';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { SettingRow } from './SettingRow';
import { UnsavedChangesSheet } from './UnsavedChangesSheet';
import { savesAtOnce, useMessages } from './useMessages';

/**
 * The hooks sit in a component of their own, because an element passed as a child runs nothing
 * until MembersOnly renders it. Moved up here, they would run whatever MembersOnly shows.
 */
export const QELAccountNotification = () => (
  <MembersOnly route="QELAccountNotification">
    <MessageSettings />
  </MembersOnly>
);

/** The switches for marketing messages. The grill brand saves each press, the smoothie brand has a save button. */
const MessageSettings = () => {
  const { theme } = useTheme();
  const styles = qelaccountstyles(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  // isChanged enables the save button, while hasUnsavedChanges drives the question on leaving.
  // During a save the button is busy rather than disabled: with isChanged false and isBusy true,
  // !isChanged && !isBusy gives false.
  const { values, change, isChanged, hasUnsavedChanges, isBusy, save, toast, question } = useMessages();
  // Where each press is saved there is nothing to lose on leaving, so the second half keeps the
  // question away even if hasUnsavedChanges is true.
  const leaving = useConfirmLeave(hasUnsavedChanges && !savesAtOnce());
  // Undefined makes SettingRow leave the note out, so the sub texts appear just where the save
  // button does.
  const note = (text: TextKey) => (savesAtOnce() ? undefined : t(text));
  // Closing the modal or its prompt counts as question.no, so question.yes is reached through its
  // button alone.
  return (
    <View style={styles.page} testID="account-notification">
      <QELTopNavigation
        title={t('notificationAccount.title')}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={{ back: tID('qelstoresearchheader/back'), title: tID('qelaccount/notification') }}
      />
      <QELToastMessage ref={toast} inFlow />
      <ScrollView contentContainerStyle={styles.content}>
        <SettingRow
          title={t('notificationAccount.pushNotification')}
          note={note('notificationAccount.pushNotificationSubText')}
          isOn={values.push}
          onChange={(isOn) => change('push', isOn)}
          // the page closes with the saved values
          disabled={isBusy}
          testID="switch push"
          testIDs={{ title: tID('qelaccount/list-name'), note: tID('qelaccount/push-sub-text') }}
        />
        <SettingRow
          title={t('notificationAccount.emailNotifications')}
          note={note('notificationAccount.newsSubText')}
          isOn={values.email}
          onChange={(isOn) => change('email', isOn)}
          disabled={isBusy}
          testID="switch"
          testIDs={{ title: tID('qelaccount/list-name'), note: tID('qelaccount/email-sub-text') }}
        />
      </ScrollView>
      {!savesAtOnce() && (
        <Footer>
          <QELButton
            title={t('notificationAccount.save')}
            onPress={() => save(leaving.finish)}
            disabled={!isChanged && !isBusy}
            busy={isBusy}
            testID={tID('qelaccountnotification/save')}
          />
        </Footer>
      )}
      <QELModal
        isVisible={question.isAsked}
        onClose={question.no}
        Content={
          <Prompt
            iconName="bell"
            title={t('notificationAccount.alertTitle')}
            message={t('notificationAccount.alertMessage')}
            buttons={[
              {
                ...titleAndClickName('notificationAccount.yes'),
                onPress: question.yes,
              },
              { ...titleAndClickName('notificationAccount.no'), onPress: question.no },
            ]}
            onClose={question.no}
            screenName={eventsConstants.screenName.notification}
          />
        }
      />
      <UnsavedChangesSheet {...leaving} />
    </View>
  );
};

/*
 * Draws the page around a form's fields and runs the save and remove actions it is given. Both
 * actions take the same path: a press starts a busy run, `finish` awaits the outcome, and the page
 * then either stays with a message or closes. The busy state is shared by the buttons, the locked
 * fields and the question about leaving, so that a running save does not count as unsaved changes.
 * The fields come in as children, and the caller says through `isChanged` whether there is
 * something to lose.
 */
import { type ReactNode, useRef } from 'react';
import { Keyboard, type ScrollViewInstance, View } from 'react-native';
import { FormPage } from '@/components/FormPage';
import { QELButton } from '@/components/QELButton';
import { QELDeleteConfirmationModal } from '@/components/QELDeleteConfirmationModal';
import { QELModal } from '@/components/QELModal';
import { QELSaveModal } from '@/components/QELSaveModal';
import { showToastAfterClosing, showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useConfirmLeave } from '@/hooks/useConfirmLeave';
import { useNavigations } from '@/hooks/useNavigations';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import type { Outcome } from '@/types/outcome';
import { tID } from '@/utils/testId';

interface FormAction {
  /**
   * Used twice: translated as the button's text, and through `clickName` as the name of the click
   * in analytics.
   */
  title: ClickKey;
  /** Returns undefined if the form itself shows what is missing. */
  run: () => Promise<Outcome<unknown> | undefined>;
  successMessage?: string;
}

interface Props {
  title: string;
  save: FormAction;
  /** Only for a saved address or car. */
  remove?: FormAction;
  /** Going back would lose changes. */
  isChanged: boolean;
  screenName: string;
  children: ReactNode;
  testIDs: { title: string; back: string; save: string };
}

/** The form for adding, changing or removing an address or a car. It closes when that is done. */
export const SavedItemForm = ({ title, save, remove, isChanged, screenName, children, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = accountStyles(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  const toast = useRef<ToastHandle>(null);
  const scrollRef = useRef<ScrollViewInstance>(null);
  // The sheet needs no data of its own, so `true` merely stands for open.
  const removeSheet = useSheet<true>();
  // `busyWith` tells which action is running, so that its own button shows progress while the
  // other one is disabled.
  const [isBusy, start, busyWith] = useBusyButton();
  // changes that are being saved are not lost
  const leaving = useConfirmLeave(isChanged && !isBusy);

  // There are three endings. No outcome means the form marks what is missing, so the page scrolls
  // up to it. A failed outcome shows an error that stays open. Neither of these closes the page,
  // so the typed values remain for another try; a successful outcome does close it.
  const finish = async ({ run, successMessage }: FormAction, openNext?: () => void) => {
    const outcome = await run();
    if (!outcome) return scrollRef.current?.scrollTo({ y: 0 });
    if (!outcome.ok)
      return showToastInArea(toast, {
        type: 'error',
        message: outcome.message,
        staysOpen: true,
        testID: tID('qeladdaddrmodal/toast'),
      });
    leaving.finish(openNext);
    // The page's own toast goes away with the page, so the success message is shown after closing
    // instead.
    if (successMessage) showToastAfterClosing({ message: successMessage, timeout: 6000 });
  };
  // Hides an earlier error first, because errors stay open and would otherwise still be there
  // during the new attempt. `openNext` is given when the save was chosen in the question about
  // leaving, and `finish` hands it on after a success.
  const press = (openNext?: () => void) => {
    toast.current?.hide();
    Keyboard.dismiss();
    start(() => finish(save, openNext), 'save');
    analyticsClick(clickName(save.title), screenName);
  };
  // Shared by the back arrow and the cancel button, so both are reported as the same click.
  const leave = () => {
    backHandler();
    analyticsClick(clickName('newAddressPage.cancel'), screenName);
  };
  // Cancelling has nothing to wait for. Confirming does wait: there, `remove` runs once the sheet
  // has closed.
  const close = () => void removeSheet.close();
  return (
    <FormPage
      title={title}
      onBack={leave}
      toast={toast}
      scrollRef={scrollRef}
      button={{
        title: t(save.title).trim(),
        // Called without arguments, so that whatever the button passes to its handler is not taken
        // for `openNext`.
        onPress: () => press(),
        disabled: busyWith === 'remove',
        busy: busyWith === 'save',
        testID: testIDs.save,
      }}
      secondButton={
        remove && {
          title: t('newAddressPage.cancel'),
          onPress: leave,
          disabled: isBusy,
          testID: tID('qeladdaddrmodal/cancel'),
        }
      }
      testIDs={testIDs}
    >
      {/* the page closes with the saved values */}
      <View style={[styles.fields, isBusy && styles.locked]}>{children}</View>
      {remove && (
        <>
          <QELButton
            kind="link"
            title={t(remove.title)}
            onPress={() => {
              // Nothing is removed yet. The click is reported when the question opens, not when it
              // is confirmed.
              void removeSheet.show(true);
              analyticsClick(clickName(remove.title), screenName);
            }}
            disabled={busyWith === 'save'}
            busy={busyWith === 'remove'}
            testID={tID('qeladdaddrmodal/delete')}
          />
          <QELModal
            {...removeSheet.modal}
            Content={
              <QELDeleteConfirmationModal
                title={t('newAddressPage.removeTitle')}
                btnTitle1={t('newAddressPage.continue')}
                btnTitle2={t('newAddressPage.goBack')}
                onConfirmDelete={() => start(() => removeSheet.close().then(() => finish(remove)), 'remove')}
                onCancelDelete={close}
                onCloseModal={close}
                testIDs={{
                  title: tID('qelaccountdeletemodal/delete-account'),
                  close: tID('qelaccountdeletemodal/close'),
                  confirm: tID('qelaccountdeletemodal/delete'),
                  cancel: tID('qelaccountdeletemodal/cancel'),
                }}
              />
            }
          />
        </>
      )}
      <QELModal
        isVisible={leaving.isAsked}
        onClose={leaving.stay}
        Content={
          <QELSaveModal
            onSaveClosePress={() => {
              // The question has to go first: if the save fails or something is missing, the
              // member must see the form and its message.
              leaving.stay();
              press(leaving.openNext);
            }}
            onDiscardPress={leaving.leave}
            onCloseModal={leaving.stay}
          />
        }
      />
    </FormPage>
  );
};

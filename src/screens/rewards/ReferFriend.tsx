/*
 * Shows a short invitation with a button that opens `QELReferFriendModal` inside a
 * `QELToastModal`. The open state lives here, and the modal and its content share one `close`, so
 * either can end it. Messages from the content go through the `toast` ref, which is also handed to
 * the modal.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import type { ToastHandle } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { useTranslation } from '@/i18n/translate';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import { QELReferFriendModal } from './QELReferFriendModal';

/** Explains the benefits of referring a friend, and opens the member's code. */
export const ReferFriend = ({ testIDs }: { testIDs: { title?: string; button: string } }) => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // The ref is read when a message arrives, not during rendering, when it can still be null. A
  // message that finds no toast attached is dropped.
  const toast = useRef<ToastHandle>(null);
  const close = () => setOpen(false);
  return (
    <View style={styles.more}>
      <QELText style={[styles.title, styles.onBody]} testID={testIDs.title}>
        {t('rewardsPage.get10PlusPointsNow')}
      </QELText>
      <QELButton
        kind="second"
        title={t('rewardsPage.referAFriend')}
        onPress={() => setOpen(true)}
        containerStyle={[styles.pill, styles.lightPill]}
        titleStyle={styles.lightPillText}
        testID={testIDs.button}
      />
      <QELToastModal
        isVisible={isOpen}
        onClose={close}
        toast={toast}
        Content={<QELReferFriendModal showToast={(newToast) => toast.current?.toast(newToast)} onClose={close} />}
      />
    </View>
  );
};

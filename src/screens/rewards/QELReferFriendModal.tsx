/*
 * Shows the member's referral code in a read-only field, with a button that copies it and one that
 * shares it inside a translated message. The code comes from the store; while none is there, both
 * buttons are disabled and the profile is requested. The result of copying and a failed request go
 * to the caller's `showToast`, because the prompt holds no toast of its own.
 */
import { View } from 'react-native';
import { Account } from '@/art/loyaltyMarks';
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELTextInput } from '@/components/QELTextInput';
import type { ToastOptions } from '@/components/QELToastMessage';
import { useAppSelector } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { eventsConstants } from '@/services/eventsConstants';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  showToast: (toast: ToastOptions) => void;
  onClose: () => void;
}

/** The member's referral code, to copy or send. */
export const QELReferFriendModal = ({ showToast, onClose }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { getLoggedInUserContactInfo: getProfile } = useUser();
  const code = useAppSelector(({ rewardReducer }) => rewardReducer.contactData.referral_code) ?? '';
  // The profile is requested only when no code is held. A successful outcome is not used here: the
  // field fills and the buttons become usable once the selector above finds a code in the store.
  useOnChange([], () => {
    if (!code)
      void getProfile().then((outcome) => {
        if (!outcome.ok) showToast({ type: 'error', message: outcome.message });
      });
  });

  // `copyText` answers whether the copying worked, and both answers lead to a toast.
  const copy = async () => {
    if (await copyText(code)) showToast({ message: t('referFriendToastMessage.codeCopySuccess') });
    else showToast({ type: 'error', message: t('serviceErrorMessages.somethingWentWrong') });
  };
  return (
    <Prompt
      drawing={Account}
      title={t('referFriendModal.referFriendTitle')}
      message={t('referFriendModal.referFriendDesc')}
      onClose={onClose}
      testIDs={{
        title: tID('qelreferfriendmodal/refer-friend'),
        message: tID('qelreferfriendmodal/refer-friend-desc'),
        close: tID('qelreferfriendmodal/close'),
      }}
      buttons={[
        {
          ...titleAndClickName('referFriendModal.copy'),
          disabled: !code,
          onPress: () => void copy(),
          testID: tID('qelreferfriendmodal/copy'),
        },
        {
          ...titleAndClickName('referFriendModal.share'),
          disabled: !code,
          // Unlike copying, sharing is not followed by a toast from this prompt, whatever its
          // result.
          onPress: () => void shareText({ message: t('referFriendModal.message', { referralCode: code }) }),
          testID: tID('qelreferfriendmodal/share'),
        },
      ]}
      screenName={eventsConstants.screenName.rewards}
    >
      <View style={offerSheetStyles(theme).field}>
        <QELTextInput
          isReadOnly
          label={t('referFriendModal.yourCode')}
          value={code}
          testID={tID('qelreferfriendmodal/your-code')}
        />
      </View>
    </Prompt>
  );
};

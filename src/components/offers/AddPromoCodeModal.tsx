import { useState } from 'react';
import { View } from 'react-native';
import { checkAppBrandName } from '@/config/brand';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { isCartChangedRefusal } from '@/store/cart/cartRefusals';
import { isRefused } from '@/store/operation';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import type { Outcome } from '@/types/outcome';
import { tID } from '@/utils/testId';
import { Prompt, titleAndClickName } from '../Prompt';
import { QELText } from '../QELText';
import { QELTextInput } from '../QELTextInput';

interface Props {
  /** The code applies to the cart, not to the member's account. */
  isForOrder?: boolean;
  /** Applies the code. If it succeeds, the page closes the sheet. The reason for a refusal is shown below the field. */
  add: (code: string) => Promise<Outcome<unknown>>;
  onClose: () => void;
}

/** The content of a sheet in which the user types a code. */
export const AddPromoCodeModal = ({ isForOrder = false, add, onClose }: Props) => {
  const { theme } = useTheme();
  const styles = offerSheetStyles(theme);
  const { t } = useTranslation();
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [isCodeRefused, setRefused] = useState(false);
  const [isBusy, run] = useBusyButton();
  const invalidText = t(isForOrder ? 'addPromoCodeInfo.enterOfferCode' : 'addPromoCodeInfo.enterCode');

  const submit = () => {
    if (isCodeRefused) return;
    if (!code) return setError(invalidText);
    run(async () => {
      const outcome = await add(code);
      if (outcome.ok) return;
      setError(!isForOrder && outcome.code === WRONG_CODE ? invalidText : outcome.message);
      // after a lost answer or a change on another phone, the same code may still be valid
      setRefused(isRefused(outcome) && !isCartChangedRefusal(outcome));
    });
  };
  return (
    <Prompt
      iconName="add-plus"
      title={t('addPromoCodeInfo.addPromoCode')}
      onClose={onClose}
      testIDs={{ title: 'qeladdPromoCodeInfo/addPromoCode', close: tID('qeladdpromocodemodal/back') }}
      buttons={[
        {
          ...titleAndClickName(isForOrder ? 'addPromoCodeInfo.addtoorder' : 'addPromoCodeInfo.add'),
          busy: isBusy,
          disabled: isCodeRefused,
          onPress: submit,
          testID: 'qeladdPromoCodeInfo/add',
        },
      ]}
      screenName={eventsConstants.screenName.addPromoCode}
      testID={tID('qeladdpromo/view')}
    >
      <View style={styles.field}>
        <QELTextInput
          label={t('addPromoCodeInfo.promoCode')}
          value={code}
          mask={(text) => text.replace(/\s/g, '')}
          onChangeText={(text) => {
            setCode(text);
            setError('');
            setRefused(false);
          }}
          error={error}
          autoCapitalize="characters"
          onSubmitEditing={submit}
          testID="qeladdPromoCodeInfo/promoCode"
        />
      </View>
      {isForOrder && !checkAppBrandName('doviks') && (
        <QELText style={styles.small} testID={tID('qeladdPromoCodeInfo/termsConditions')}>
          {t('dealsPage.termsConditions')}
        </QELText>
      )}
    </Prompt>
  );
};

/** The loyalty service's code for an unknown code. */
const WRONG_CODE = '422';

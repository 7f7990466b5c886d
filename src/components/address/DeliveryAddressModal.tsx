/*
 * Shows a found address and asks the user to confirm it, with a field for the building. Confirming
 * passes the typed building and the save choice to `onConfirm`, whose answer is either empty or
 * the reason that is then shown below the fields. The other button leads back to the search
 * through `onSearchAgain`. Depending on `saveOption` there is a checkbox, a button for signing up,
 * or neither.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { limits } from '@/config/limits';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useTranslation } from '@/i18n/translate';
import { PrivacyView } from '@/platform/PrivacyView';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import type { OrderSetupValues } from '@/store/cart/selection';
import { addressQuestionStyles } from '@/styles/address';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { parseAddressLine } from '@/utils/address';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { Prompt, titleAndClickName } from '../Prompt';
import { QELButton } from '../QELButton';
import { QELCheckBox } from '../QELCheckBox';
import { QELErrorContainer } from '../QELErrorContainer';
import { QELText } from '../QELText';
import { QELTextInput } from '../QELTextInput';

interface Props {
  /**
   * The line is displayed and also decides on the fee note: "12 Main Street, Larkfield, CA 68001"
   * gives the state CA, which is in `statesWithFee`, while NE is not. `building` fills the field
   * at first.
   */
  address: OrderSetupValues['address'];
  /** When the restaurant delivers there, if not now. */
  when?: string;
  /** "Deliver here" or "use address", and the way back to the search. */
  titles: readonly [use: ClickKey, another: ClickKey];
  /** Receives the building that the user typed. Returns why the address was refused, or an empty text. */
  onConfirm: (building: string, mustSave: boolean) => Promise<string>;
  /**
   * Called straight from the second button, without waiting for a confirmation that is still
   * running.
   */
  onSearchAgain: () => void;
  onClose: () => void;
  /** Offers to save the address: members with a checkbox, guests by signing up first. */
  saveOption?: 'box' | ((building: string) => void);
}

/** Asks whether a found address is correct, and for the building, which no search contains. */
export const DeliveryAddressModal = ({
  address,
  when,
  titles,
  onConfirm,
  onSearchAgain,
  onClose,
  saveOption,
}: Props) => {
  const { theme } = useTheme();
  const styles = addressQuestionStyles(theme);
  const { t } = useTranslation();
  // The address gives only the first value. If the modal stays mounted and gets another address,
  // the typed text remains, so a new address needs a new modal to start from its own building.
  const [building, setBuilding] = useState(address.building);
  // Only the checkbox changes this, so `onConfirm` receives false unless `saveOption` is 'box' and
  // the user has ticked it.
  const [mustSave, setMustSave] = useState(false);
  // An empty text means that there is nothing to show, which is why `onConfirm` answers with one
  // when it accepts the address.
  const [refusal, setRefusal] = useState('');
  // `run` starts the confirmation, and `isBusy` goes to that button alone; the search button and
  // the closing stay usable.
  const [isBusy, run] = useBusyButton();
  // A window 667 high shows no icon, one of exactly 700 does. The hook renders again when the size
  // changes, for example when the phone is turned.
  const { height } = useWindowDimensions();
  const confirm = async () => {
    // Removes the reason of the last attempt first, so that it is not read as the answer to the
    // one now running.
    setRefusal('');
    // Spaces around the building are cut off: " 4B " arrives as "4B", and spaces alone as an empty
    // text. Acceptance does not close the modal here; that is left to whoever passed `onConfirm`.
    setRefusal(await onConfirm(building.trim(), mustSave));
  };
  // The order within the tuple matters, since the first title belongs to confirming and the second
  // to searching again. Each is a `ClickKey`, from which `titleAndClickName` makes the button's
  // title and its name for analytics.
  const [confirmTitle, searchTitle] = titles;
  return (
    <Prompt
      // on a small phone the field is more important than the icon
      iconName={height < 700 ? undefined : 'delivery-address-check'}
      title={t('delivery.doesthisaddresslookcorrect')}
      buttons={[
        {
          ...titleAndClickName(confirmTitle),
          // Has to go through `run`; calling `confirm` directly would leave `isBusy` unaware of
          // the request.
          onPress: () => run(confirm),
          busy: isBusy,
          testID: tID('qeldeliveryaddressmodal/DELIVERY-HERE'),
        },
        {
          ...titleAndClickName(searchTitle),
          onPress: onSearchAgain,
          testID: tID('qeldeliveryaddressmodal/ADD-NEW-ADDRESS'),
        },
      ]}
      below={
        typeof saveOption === 'function' && (
          <QELButton
            kind="forward"
            title={t('delivery.signUpToSaveAddress')}
            onPress={() => saveOption(building)}
            testID={tID('qeldeliveryaddressmodal/onclosemodal')}
          />
        )
      }
      onClose={onClose}
      screenName={SCREEN}
      testIDs={{
        title: tID('qeldeliveryaddressmodal/does-this-address-look-correct?'),
        close: tID('qeldeliveraddressmodal/close'),
      }}
    >
      <PrivacyView privacy="mask">
        <QELText style={styles.address} testID={tID('qeldeliveryaddressmodal/deliveryAddress-text')}>
          {address.line}
        </QELText>
      </PrivacyView>
      {!!when && <QELText style={styles.when}>{when}</QELText>}
      <View style={styles.field}>
        <QELTextInput
          label={t('delivery.placeHolderDeliveryAddress')}
          value={building}
          onChangeText={setBuilding}
          maxLength={limits.aptUnitSuiteMaxLength}
          fieldBelowText={t('delivery.optional')}
          privacy="mask"
          testID={tID('qeldeliveryaddressmodal/placeHolder-DeliveryAddress')}
          testIDs={{ note: tID('qeldeliveryaddressmodal/optional-Address-text') }}
        />
      </View>
      {statesWithFee.includes(parseAddressLine(address.line).state) && (
        <View style={styles.fee}>
          <Icon name="info-small-icon" width={16} height={16} fill={look(theme).subtle} />
          <QELText style={styles.feeText}>{FEE_NOTE}</QELText>
        </View>
      )}
      {saveOption === 'box' && (
        <QELCheckBox
          isChecked={mustSave}
          onPress={() => {
            // The setter changes the next render, not the `mustSave` of this one. A first press
            // thus stores true, while the lines below still see false and report the unchecked
            // state.
            setMustSave(!mustSave);
            // the state before the press
            analyticsClick(clickName(mustSave ? 'accessiblityLabel.checked' : 'accessiblityLabel.unChecked'), SCREEN);
          }}
          accessibilityLabel={t('delivery.saveAddressCheckboxTitle')}
          style={styles.save}
          testID={tID(mustSave ? 'qeldeliveryaddressmodal/checked' : 'qeldeliveryaddressmodal/unChecked')}
        >
          <QELText style={styles.saveText} testID={tID('qeldeliveryaddressmodal/saveAddress-Check-box-Title')}>
            {t('delivery.saveAddressCheckboxTitle')}
          </QELText>
        </QELCheckBox>
      )}
      {!!refusal && <QELErrorContainer errorText={refusal} />}
    </Prompt>
  );
};

/**
 * Used for the prompt and for the checkbox's clicks alike, so both are reported under the same
 * screen.
 */
const SCREEN = eventsConstants.screenName.deliveryAddress;

/** States where deliveries cost more. */
const statesWithFee = ['CA', 'MN'];
/**
 * A fixed English text that does not pass through `t`. The amount is written into it and not
 * calculated, so it must be kept in step with the fee by hand.
 */
const FEE_NOTE =
  'A $6.99 delivery fee will be added to your total at checkout. This fee does not apply to pickup orders.';

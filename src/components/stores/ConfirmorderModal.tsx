/*
 * Shows the order setup in a prompt with a confirm and a change button. The setup comes from the
 * cart's selection in the store, combined with the proposed choice if there is one, and is turned
 * into lines of text. The first line stands alone as the handoff, and the others follow inside a
 * masked privacy view. Nothing is saved here: confirming, changing and closing only call the
 * caller's handlers, so a proposed choice has to be applied by the caller.
 */
import { View } from 'react-native';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { PrivacyView } from '@/platform/PrivacyView';
import type { ClickKey } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { type OrderSetupChange, shownSetup } from '@/store/cart/selection';
import { qelconformordermodalstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { MenuDependsOnSetupNote } from '../orderSetup/MenuDependsOnSetupNote';
import { Prompt, titleAndClickName } from '../Prompt';
import { QELText } from '../QELText';
import { setupSummaryLines } from './setupSummaryLines';

interface Props {
  /**
   * Replaces the default title; an empty text does not.
   */
  headerProp?: string;
  /** The title of the confirm button. */
  button1Prop?: ClickKey;
  /** Why the guest is asked. */
  errorTxtProp?: string;
  /** A proposed change to the selection. */
  choice?: OrderSetupChange;
  onConfirmPress: () => void;
  onChangePress: () => void;
  onCloseModal: () => void;
}

/** Asks the guest to confirm handoff, restaurant and time before they go on. */
export const ConfirmorderModal = ({
  headerProp,
  button1Prop = 'confirmOrderModal.confirm',
  errorTxtProp,
  choice,
  ...props
}: Props) => {
  const { theme } = useTheme();
  const styles = qelconformordermodalstyles(theme);
  const { t } = useTranslation();
  // Subscribes to the selection, so the summary follows a change in the store while the prompt is
  // open.
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  // The order of the lines matters: the first goes above the masked part, the rest into it. Those
  // also serve as React keys, so they need to differ from each other.
  const [how, ...where] = setupSummaryLines(shownSetup(selection, choice));
  return (
    <Prompt
      iconName="order-type-change"
      title={headerProp || t('confirmOrderModal.orderType')}
      message={errorTxtProp}
      buttons={[
        {
          ...titleAndClickName(button1Prop),
          onPress: props.onConfirmPress,
          testID: 'qelconfirmordertype/confirm',
        },
        {
          ...titleAndClickName('confirmOrderModal.change'),
          onPress: props.onChangePress,
          testID: 'qelconfirmordertype/change',
        },
      ]}
      onClose={props.onCloseModal}
      screenName={eventsConstants.screenName.orderInfo}
      testID="closed_modal"
      testIDs={{
        title: 'qelconfirmordertype/Confirmordertype',
        message: tID('qelconfirmordertype/pickupErrorText'),
        close: 'onCloseModal',
      }}
    >
      <View style={styles.order}>
        <QELText style={styles.how} testID={tID('qelconfirmordertype/pickupText')}>
          {how}
        </QELText>
        <PrivacyView privacy="mask">
          {where.map((line, index) => (
            <QELText key={line} style={styles.where} testID={whereTestIDs[index]}>
              {line}
            </QELText>
          ))}
        </PrivacyView>
      </View>
      <MenuDependsOnSetupNote testID={tID('qelconfirmordertype/disclimer')} />
    </Prompt>
  );
};

/**
 * Matched by position to the lines after the first, so these must keep the order of
 * setupSummaryLines. A line beyond the second would have no test ID.
 */
const whereTestIDs = [tID('qelconfirmordertype/address'), tID('qelconfirmordertype/country')];

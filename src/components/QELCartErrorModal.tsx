/*
 * Shows a problem with the order as a `Prompt` inside a `BottomSheet`. The visibility and the hide
 * handlers go to the sheet as `sheet`, the texts and buttons go to the prompt, which reports
 * presses under the screen name given here. The prompt does not close the sheet, so a button that
 * should close it has to do so in its own `onPress`.
 */
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { BottomSheet } from './BottomSheet';
import { Prompt, type TrackedButtonProps } from './Prompt';

interface Props {
  isVisible: boolean;
  /**
   * Goes to the sheet and, if `isCrossButton` is set, to the prompt's close button as well.
   */
  onClose: () => void;
  onModalHide?: () => void;
  iconName: IconName;
  title: string;
  subtitle: string;
  /**
   * The titles must differ, because `Prompt` uses them as React keys.
   */
  buttons: readonly TrackedButtonProps[];
  isCrossButton?: boolean;
}

const { eventNames, screenName } = eventsConstants;

/** A sheet that says why the order cannot go on, with buttons for the alternatives. */
export const QELCartErrorModal = ({ iconName, title, subtitle, buttons, isCrossButton, ...sheet }: Props) => (
  <BottomSheet {...sheet} onBackdropPress={() => analyticsClick(eventNames.modalClose, screenName.cartErrorModal)}>
    <Prompt
      iconName={iconName}
      title={title}
      message={subtitle}
      buttons={buttons}
      onClose={isCrossButton ? sheet.onClose : undefined}
      screenName={screenName.cartErrorModal}
      testID={tID('qelcarterrormodal/closed_modal')}
      testIDs={{
        title: tID('qelcarterrormodal/title'),
        message: tID('qelcarterrormodal/subtitle'),
        close: tID('qelcarterrormodal/cancel-icon'),
      }}
    />
  </BottomSheet>
);

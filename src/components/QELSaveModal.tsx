/*
 * Fills the shared prompt with a warning, a question and two buttons: save first, discard second.
 * Without other texts it uses the fixed wording from the service constants. The decisions go back
 * to the caller through callbacks, since nothing is saved or discarded here.
 */
import { serviceConstants } from '@/config/serviceConstants';
import type { ClickKey } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { Prompt, titleAndClickName } from './Prompt';

interface Props {
  onSaveClosePress?: () => void;
  onDiscardPress: () => void;
  /**
   * Handles closing the prompt without choosing a button, so it is separate from discarding.
   */
  onCloseModal: () => void;
  titleMessage?: string;
  description?: string;
  /**
   * A key, not a finished text: it yields both the button's title and its name in analytics.
   */
  okButtonText?: ClickKey;
  cancelButtonText?: ClickKey;
}

/**
 * The default wording, used wherever the caller gives no text of its own.
 */
const { saveYourChanges, saveAndClose, discardChanges } = serviceConstants.saveModal;

/** Asks whether to save changes. Other texts can replace the question. */
export const QELSaveModal = ({ titleMessage = saveYourChanges, okButtonText, cancelButtonText, ...props }: Props) => (
  <Prompt
    iconName="warning"
    title={titleMessage}
    message={props.description}
    buttons={[
      {
        ...buttonTextsOr(okButtonText, saveAndClose),
        onPress: props.onSaveClosePress,
        testID: tID('qelsavemodal/save-and-close'),
      },
      {
        ...buttonTextsOr(cancelButtonText, discardChanges),
        onPress: props.onDiscardPress,
        testID: tID('qelsavemodal/discard-changes'),
      },
    ]}
    onClose={props.onCloseModal}
    screenName={eventsConstants.screenName.personalInfo}
    testID="save_modal"
    testIDs={{
      title: tID('qelsavemodal/saveyourchanges'),
      message: tID('qelsavemodal/description'),
      close: tID('qelsavemodal/close'),
    }}
  />
);

/**
 * Gives a button its title and click name together, so the two match. Without a key the default
 * text serves as both.
 */
const buttonTextsOr = (text: ClickKey | undefined, defaultText: string) =>
  text ? titleAndClickName(text) : { title: defaultText, click: defaultText };

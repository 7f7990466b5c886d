import { serviceConstants } from '@/config/serviceConstants';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { Prompt } from './Prompt';

interface Props {
  onSaveClosePress?: () => void;
  onDiscardPress: () => void;
  onCloseModal: () => void;
  titleMessage?: string;
  description?: string;
  okButtonText?: string;
  cancelButtonText?: string;
  iconShow?: boolean;
}

const { saveYourChanges, saveAndClose, discardChanges } = serviceConstants.saveModal;

/** Asks whether to save changes. Other texts can replace the question. */
export const QELSaveModal = ({
  titleMessage = saveYourChanges,
  okButtonText = saveAndClose,
  cancelButtonText = discardChanges,
  iconShow = true,
  ...props
}: Props) => (
  <Prompt
    iconName={iconShow ? 'warning' : undefined}
    title={titleMessage}
    message={props.description}
    buttons={[
      { title: okButtonText, onPress: props.onSaveClosePress, testID: tID('qelsavemodal/save-and-close') },
      { title: cancelButtonText, onPress: props.onDiscardPress, testID: tID('qelsavemodal/discard-changes') },
    ]}
    onClose={props.onCloseModal}
    screenName={eventsConstants.screenName.personalInfo}
    testID="save_modal"
    titleTestID={tID('qelsavemodal/saveyourchanges')}
    messageTestID={tID('qelsavemodal/description')}
    closeTestID={tID('qelsavemodal/close')}
  />
);

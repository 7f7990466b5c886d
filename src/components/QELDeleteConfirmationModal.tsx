import { Prompt } from './Prompt';

interface Props {
  title: string;
  subTitle?: string;
  btnTitle1: string;
  btnTitle2: string;
  onConfirmDelete: () => void;
  onCancelDelete: () => void;
  onCloseModal: () => void;
  titleTestID?: string;
  subtitleTestID?: string;
  btnTitle1TestID?: string;
  btnTitle2TestID?: string;
}

/** Asks before something is removed or replaced. */
export const QELDeleteConfirmationModal = (props: Props) => (
  <Prompt
    iconName="warning"
    title={props.title}
    message={props.subTitle}
    buttons={[
      { title: props.btnTitle1, onPress: props.onConfirmDelete, testID: props.btnTitle1TestID },
      { title: props.btnTitle2, onPress: props.onCancelDelete, testID: props.btnTitle2TestID },
    ]}
    onClose={props.onCloseModal}
    titleTestID={props.titleTestID}
    messageTestID={props.subtitleTestID}
  />
);

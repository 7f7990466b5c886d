/*
 * Fills a `Prompt` with a warning icon and two buttons, first confirm, then cancel. It is only the
 * content of a sheet, so the holder has to provide the sheet and close it. No screen name is
 * passed, so `Prompt` reports no presses to analytics.
 */
import { Prompt } from './Prompt';

interface Props {
  title: string;
  subTitle?: string;
  /**
   * The main button, because it comes first. It must differ from `btnTitle2`, as `Prompt` uses the
   * titles as keys.
   */
  btnTitle1: string;
  btnTitle2: string;
  onConfirmDelete: () => void;
  onCancelDelete: () => void;
  /**
   * Called by the close button only; the cancel button calls just `onCancelDelete`.
   */
  onCloseModal: () => void;
  testIDs?: { title?: string; message?: string; close?: string; confirm?: string; cancel?: string };
}

/** Asks before something is removed or replaced. */
export const QELDeleteConfirmationModal = (props: Props) => (
  <Prompt
    iconName="warning"
    title={props.title}
    message={props.subTitle}
    buttons={[
      { title: props.btnTitle1, onPress: props.onConfirmDelete, testID: props.testIDs?.confirm },
      { title: props.btnTitle2, onPress: props.onCancelDelete, testID: props.testIDs?.cancel },
    ]}
    onClose={props.onCloseModal}
    testIDs={props.testIDs}
  />
);

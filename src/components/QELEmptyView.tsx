/*
 * Maps the props of an empty list to a `MessagePanel`: `message` becomes the panel's title and
 * `subMessage` the text below it, while `title` labels the button.
 */
import type { IconName } from '@/icons/iconName';
import { tID } from '@/utils/testId';
import { MessagePanel } from './MessagePanel';

interface Props {
  iconName: IconName;
  message: string;
  subMessage?: string;
  /** The button's title; without it there is no button. */
  title?: string;
  /**
   * Has an effect only together with a `title` that is not empty, since otherwise there is no
   * button to press.
   */
  switchHandler?: () => void;
  testIDs?: { button?: string };
}

/** Replaces an empty list. */
export const QELEmptyView = ({ iconName, message, subMessage, title, switchHandler, testIDs }: Props) => (
  <MessagePanel
    iconName={iconName}
    title={message}
    message={subMessage}
    button={title ? { title, onPress: switchHandler, testID: testIDs?.button } : undefined}
    testIDs={{ title: tID('qeltopbar/Message'), message: tID('qeltopbar/SubMessage') }}
  />
);

import type { IconName } from '@/icons/iconName';
import { tID } from '@/utils/testId';
import { MessagePanel } from './MessagePanel';

interface Props {
  iconName: IconName;
  message: string;
  subMessage?: string;
  /** The button's title; without it there is no button. */
  title?: string;
  switchHandler?: () => void;
  /** The button's test id. */
  testID?: string;
}

/** Replaces an empty list. */
export const QELEmptyView = ({ iconName, message, subMessage, title, switchHandler, ...props }: Props) => (
  <MessagePanel
    iconName={iconName}
    title={message}
    message={subMessage}
    button={title ? { title, onPress: switchHandler, testID: props.testID } : undefined}
    titleTestID={tID('qeltopbar/Message')}
    messageTestID={tID('qeltopbar/SubMessage')}
  />
);

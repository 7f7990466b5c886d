import type { IconName } from '@/icons/iconName';
import { tID } from '@/utils/testId';
import { StatePanel } from './StatePanel';

interface Props {
  iconName: IconName;
  message: string;
  subMessage?: string;
  /** What can be done about it; without it there is no button. */
  title?: string;
  switchHandler?: () => void;
  buttonIconName?: IconName;
  /** Of the button. */
  testID?: string;
}

/** Stands in the place of a list that has nothing to show. */
export const QELEmptyView = ({ iconName, message, subMessage, title, switchHandler, ...props }: Props) => (
  <StatePanel
    iconName={iconName}
    title={message}
    message={subMessage}
    button={title ? { title, onPress: switchHandler, iconName: props.buttonIconName, testID: props.testID } : undefined}
    titleTestID={tID('qeltopbar/Message')}
    messageTestID={tID('qeltopbar/SubMessage')}
  />
);

import type { ComponentProps } from 'react';
import { QELText } from './QELText';

type Props = Pick<ComponentProps<typeof QELText>, 'style' | 'testID'> & {
  address: string;
  onPress: () => void;
  children: string;
};

/** Some words of a sentence that lead to a page; in the browser keys reach them only as a link of its own. */
export const TextLink = ({ address, onPress, ...props }: Props) => (
  <a
    href={address}
    onClick={(event) => {
      event.preventDefault();
      onPress();
    }}
    style={{ color: 'inherit' }}
  >
    <QELText {...props} />
  </a>
);

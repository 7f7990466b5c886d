import type { ComponentProps } from 'react';
import { QELText } from './QELText';

type Props = Pick<ComponentProps<typeof QELText>, 'style' | 'testID'> & {
  url: string;
  onPress: () => void;
  children: string;
};

/** A part of a sentence that opens a page. In a browser it must be a real link to get the focus. */
export const TextLink = ({ url, onPress, ...props }: Props) => (
  <a
    href={url}
    onClick={(event) => {
      event.preventDefault();
      onPress();
    }}
    style={{ color: 'inherit' }}
  >
    <QELText {...props} />
  </a>
);

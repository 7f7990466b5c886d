import type { ComponentProps } from 'react';
import { QELText } from './QELText';

type Props = Pick<ComponentProps<typeof QELText>, 'style' | 'testID'> & {
  address: string;
  onPress: () => void;
  children: string;
};

/** A part of a sentence that opens a page. */
export const TextLink = ({ address, ...props }: Props) => <QELText {...props} accessibilityRole="link" />;

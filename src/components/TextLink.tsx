import type { ComponentProps } from 'react';
import { QELText } from './QELText';

type Props = Pick<ComponentProps<typeof QELText>, 'style' | 'testID'> & {
  url: string;
  onPress: () => void;
  children: string;
};

/** A part of a sentence that opens a page. */
export const TextLink = ({ url, ...props }: Props) => <QELText {...props} accessibilityRole="link" />;

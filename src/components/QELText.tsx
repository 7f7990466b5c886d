import type { PropsWithChildren } from 'react';
import { Text, type TextProps } from 'react-native';
import { useHeading } from '@/hooks/headings';
import { type PrivacyMode, PrivacyView } from '@/platform/PrivacyView';

type Passed =
  | 'id'
  | 'style'
  | 'testID'
  | 'accessibilityLabel'
  | 'accessibilityRole'
  | 'numberOfLines'
  | 'ellipsizeMode'
  | 'onPress'
  | 'onTextLayout';

interface Props extends PropsWithChildren<Pick<TextProps, Passed>> {
  /** Shows personal data, which session replay must treat as `privacy` says. */
  quantum?: boolean;
  privacy?: PrivacyMode;
}

/** Every text of the app. Its size comes from the style alone, never from the phone's text size. */
export const QELText = ({ quantum, privacy, ...props }: Props) => {
  const Kind = props.accessibilityRole === 'header' ? Heading : Text;
  const text = <Kind {...props} allowFontScaling={false} />;
  return quantum ? <PrivacyView privacy={privacy}>{text}</PrivacyView> : text;
};

const Heading = (props: TextProps) => <Text {...props} ref={useHeading()} />;

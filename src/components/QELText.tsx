import type { PropsWithChildren } from 'react';
import { Text, type TextProps } from 'react-native';
import { useHeadingRef } from '@/hooks/headings';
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
  /** The text is personal data. `privacy` says how session replay shows it. */
  quantum?: boolean;
  privacy?: PrivacyMode;
}

/** All texts of the app use this. The size comes only from the style, not from the phone's text size. */
export const QELText = ({ quantum, privacy, ...props }: Props) => {
  const Kind = props.accessibilityRole === 'header' ? Heading : Text;
  const text = <Kind {...props} allowFontScaling={false} />;
  return quantum ? <PrivacyView privacy={privacy}>{text}</PrivacyView> : text;
};

const Heading = (props: TextProps) => <Text {...props} ref={useHeadingRef()} />;

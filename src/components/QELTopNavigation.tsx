import { type ReactNode, use } from 'react';
import { View, type ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { SheetIdContext, useHeadingRef } from '@/hooks/headings';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { headerStyles } from '@/styles/headers';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { HeaderIcon } from './HeaderIcon';
import { Icon } from './Icon';
import { QELText } from './QELText';
import { QELTextHelper } from './QELTextHelper';

export interface TopNavigationProps {
  title?: string;
  /** The title contains a name, which keeps its capitals. */
  hasName?: boolean;
  /** A line below the title. A dot separates it from a second text. */
  primaryText?: string;
  secondaryText?: string;
  /** Shows the brand's logo instead of the title. Screen readers still read the title. */
  logo?: boolean;
  leftIcon?: IconName;
  rightIcon?: IconName;
  /** Receives the name of the pressed icon. */
  onIconClick?: (icon: IconName) => void;
  leftAccessibilityLabel?: string;
  rightAccessibilityLabel?: string;
  /** What screen readers read instead of the title. */
  titleAccessibilityLabel?: string;
  testIDs?: { back?: string; title?: string; right?: string };
}

interface Props extends TopNavigationProps {
  /** Replaces the icon on the right. */
  right?: ReactNode;
  /** Inside a sheet there is no status bar to avoid. */
  inSheet?: boolean;
}

/** The header of a screen: back button, title or logo, and one more icon. */
export const QELTopNavigation = ({ onIconClick = () => {}, inSheet, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = headerStyles(theme);
  const insets = use(SafeAreaInsetsContext);
  const end = [styles.end, !props.right && styles.iconEnd];
  return (
    <View style={[styles.row, !inSheet && { marginTop: insets?.top }]}>
      <View style={end}>
        {props.leftIcon && (
          <HeaderIcon
            name={props.leftIcon}
            onPress={onIconClick}
            accessibilityLabel={props.leftAccessibilityLabel}
            testID={props.testIDs?.back}
          />
        )}
      </View>
      <View style={styles.middle}>{props.logo ? <Logo title={props.title} /> : <Title {...props} />}</View>
      <View style={[end, styles.rightEnd]}>
        {props.right}
        {props.rightIcon && (
          <HeaderIcon
            name={props.rightIcon}
            onPress={onIconClick}
            accessibilityLabel={props.rightAccessibilityLabel}
            testID={props.testIDs?.right}
          />
        )}
      </View>
    </View>
  );
};

const Title = ({ title, hasName, primaryText, secondaryText, ...props }: TopNavigationProps) => {
  const { theme } = useTheme();
  const styles = headerStyles(theme);
  const titleId = use(SheetIdContext);
  const spokenTitle = props.titleAccessibilityLabel;
  return (
    <>
      {!title && spokenTitle && (
        <SpokenHeading title={spokenTitle} style={styles.spokenTitle} testID={props.testIDs?.title} />
      )}
      {!!title && (
        <QELText
          id={titleId}
          accessibilityRole="header"
          accessibilityLabel={spokenTitle}
          testID={props.testIDs?.title}
          style={[styles.title, hasName && styles.named]}
          numberOfLines={2}
        >
          {title}
        </QELText>
      )}
      {!!primaryText && (
        <QELTextHelper
          primaryText={primaryText}
          secondaryText={secondaryText}
          dotText={!!secondaryText}
          textStyle={styles.secondLine}
          testID={tID('qelProductDetails/productPrice')}
        />
      )}
    </>
  );
};

const Logo = ({ title }: { title?: string }) => {
  const { t } = useTranslation();
  const logo = <Icon name="logo-big-icon" />;
  return title ? (
    <SpokenHeading title={title}>{logo}</SpokenHeading>
  ) : (
    <View accessible role="img" aria-label={t('accessiblityLabel.logo')}>
      {logo}
    </View>
  );
};

/** A heading with a text only for screen readers. */
const SpokenHeading = ({ title, ...props }: ViewProps & { title: string }) => (
  <View {...props} ref={useHeadingRef()} accessible role="heading" aria-label={title} />
);

import { type ReactNode, use } from 'react';
import { View, type ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { SheetTitle, useHeading } from '@/hooks/headings';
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
  /** The title names somebody, or their group. */
  hasName?: boolean;
  /** A line under the title; with a second text, a dot stands between them. */
  primaryText?: string;
  secondaryText?: string;
  /** Shows the brand's logo in the title's place. Screen readers say the title all the same. */
  logo?: boolean;
  leftIcon?: IconName;
  rightIcon?: IconName;
  /** Told the name of the icon that was pressed. */
  onIconClick?: (icon: IconName) => void;
  leftAccessibilityLabel?: string;
  leftAccessibilityTestID?: string;
  rightAccessibilityLabel?: string;
  rightAccessibilityTestID?: string;
  /** What screen readers say for the title, or in its place where there is none. */
  titleAccessibilityLabel?: string;
  titleAccessibilityTestID?: string;
}

interface Props extends TopNavigationProps {
  /** Stands at the right end in the icon's place. */
  right?: ReactNode;
  /** Stands in a sheet, so that no status bar lies over it. */
  inSheet?: boolean;
}

/** The header of a screen: a way back, its title or the brand's logo, and one thing more. */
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
            testID={props.leftAccessibilityTestID}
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
            testID={props.rightAccessibilityTestID}
          />
        )}
      </View>
    </View>
  );
};

const Title = ({ title, hasName, primaryText, secondaryText, ...props }: TopNavigationProps) => {
  const { theme } = useTheme();
  const styles = headerStyles(theme);
  const titleId = use(SheetTitle);
  const heard = props.titleAccessibilityLabel;
  return (
    <>
      {!title && heard && <Named title={heard} style={styles.unseen} />}
      {!!title && (
        <QELText
          id={titleId}
          accessibilityRole="header"
          accessibilityLabel={heard}
          testID={props.titleAccessibilityTestID}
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
    <Named title={title}>{logo}</Named>
  ) : (
    <View accessible role="img" aria-label={t('accessiblityLabel.logo')}>
      {logo}
    </View>
  );
};

/** A heading of which only screen readers hear the text. */
const Named = ({ title, ...props }: ViewProps & { title: string }) => (
  <View {...props} ref={useHeading()} accessible role="heading" aria-label={title} />
);

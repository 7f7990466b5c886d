import { type ReactNode, use } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { SheetTitle } from '@/hooks/headings';
import { useTranslation } from '@/i18n/translate';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { look } from '@/styles/look';
import { qelmodalcontentstyles } from '@/styles/modals';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';
import { type ButtonProps, QELButton } from './QELButton';
import { QELText } from './QELText';

interface Props {
  iconName?: IconName;
  /** Takes an icon's place. */
  drawing?: Drawing;
  /** Stands above the title, without the ground of an icon. */
  mark?: ReactNode;
  title: string;
  /** The title names somebody, or their group. */
  hasName?: boolean;
  message?: string;
  /** Between the message and the answers. */
  children?: ReactNode;
  /** The answers: the first is the main button, the second is outlined, a third leads elsewhere. */
  buttons: readonly ButtonProps[];
  /** Further ways on, below the answers. */
  below?: ReactNode;
  /** The cross in the corner, which is there only with this. */
  onClose?: () => void;
  /** The screen in whose name a press of an answer is reported. */
  screenName?: string;
  testID?: string;
  titleTestID?: string;
  messageTestID?: string;
  closeTestID?: string;
}

/** The content of a sheet that asks or tells something. It closes nothing by itself. */
export const Prompt = ({
  iconName,
  drawing,
  mark,
  title,
  hasName,
  message,
  children,
  buttons,
  below,
  onClose,
  screenName,
  ...props
}: Props) => {
  const { theme } = useTheme();
  const styles = qelmodalcontentstyles(theme);
  const { t } = useTranslation();
  const titleId = use(SheetTitle);
  return (
    <View style={styles.mainView} testID={props.testID}>
      {onClose && (
        <Pressable
          role="button"
          aria-label={t('accessiblityLabel.close')}
          onPress={onClose}
          testID={props.closeTestID}
          style={({ pressed }) => [styles.closeModalContainer, pressed && styles.pressed]}
        >
          <Icon name="cancel-icon" width={24} height={24} fill={look(theme).subtle} />
        </Pressable>
      )}
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        style={styles.scroller}
        contentContainerStyle={styles.iconMessageView}
      >
        {(drawing || iconName) && (
          <View style={styles.modalIconStyle}>
            {drawing ? (
              <IconDrawing drawing={drawing} width={36} height={36} fill={look(theme).sign} />
            ) : (
              <Icon name={iconName} width={36} height={36} fill={look(theme).sign} />
            )}
          </View>
        )}
        {mark}
        {!!title && (
          <QELText
            id={titleId}
            accessibilityRole="header"
            style={[styles.textStyle, styles.textView, hasName && styles.named]}
            testID={props.titleTestID}
          >
            {title}
          </QELText>
        )}
        {!!message && (
          <QELText style={styles.subTextStyle} testID={props.messageTestID}>
            {message}
          </QELText>
        )}
        {children}
      </ScrollView>
      {(buttons.length > 0 || below) && (
        <View style={styles.buttonView}>
          {buttons.map((button, place) => (
            <QELButton
              key={button.title}
              kind={kinds[place]}
              {...button}
              onPress={() => {
                button.onPress?.();
                if (screenName) analyticsClick(button.title, screenName);
              }}
            />
          ))}
          {below}
        </View>
      )}
    </View>
  );
};

const kinds = ['main', 'second', 'way'] as const;

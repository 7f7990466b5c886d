import { type ReactNode, use } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { SheetIdContext } from '@/hooks/headings';
import { t } from '@/i18n/translate';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import type { IconName } from '@/icons/iconName';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { look } from '@/styles/look';
import { qelmodalcontentstyles } from '@/styles/modals';
import { useTheme } from '@/theme/ThemeProvider';
import { Icon } from './Icon';
import { type ButtonProps, QELButton } from './QELButton';
import { QELText } from './QELText';

export interface TrackedButtonProps extends ButtonProps {
  /** Its name in analytics. */
  click: string;
}

/** The title of a button and its name in analytics. */
export const titleAndClickName = (text: ClickKey) => ({ title: t(text), click: clickName(text) });

/**
 * The first button is the main one, the second is outlined, the third is a link. With a screen name, presses are
 * reported to analytics.
 */
type Buttons =
  | { buttons: readonly TrackedButtonProps[]; screenName: string }
  | { buttons: readonly ButtonProps[]; screenName?: undefined };

interface Texts {
  iconName?: IconName;
  /** Replaces the icon. */
  drawing?: Drawing;
  /** Above the title, without the icon's background. */
  mark?: ReactNode;
  title: string;
  /** The title contains a name, which keeps its capitals. */
  hasName?: boolean;
  message?: string;
  /** Between the message and the buttons. */
  children?: ReactNode;
  /** Below the buttons. */
  below?: ReactNode;
  /** Without it there is no close button. */
  onClose?: () => void;
  testID?: string;
  testIDs?: { title?: string; message?: string; close?: string };
}

/** The content of a sheet with a question or a message. It does not close the sheet itself. */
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
}: Texts & Buttons) => {
  const { theme } = useTheme();
  const styles = qelmodalcontentstyles(theme);
  const titleId = use(SheetIdContext);
  return (
    <View style={styles.mainView} testID={props.testID}>
      {onClose && (
        <Pressable
          role="button"
          aria-label={t('accessiblityLabel.close')}
          onPress={onClose}
          testID={props.testIDs?.close}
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
            testID={props.testIDs?.title}
          >
            {title}
          </QELText>
        )}
        {!!message && (
          <QELText style={styles.subTextStyle} testID={props.testIDs?.message}>
            {message}
          </QELText>
        )}
        {children}
      </ScrollView>
      {(buttons.length > 0 || below) && (
        <View style={styles.buttonView}>
          {buttons.map((button, index) => (
            <QELButton
              key={button.title}
              kind={kinds[index]}
              {...button}
              onPress={() => {
                button.onPress?.();
                if (screenName && 'click' in button) analyticsClick(button.click, screenName);
              }}
            />
          ))}
          {below}
        </View>
      )}
    </View>
  );
};

const kinds = ['main', 'second', 'forward'] as const;

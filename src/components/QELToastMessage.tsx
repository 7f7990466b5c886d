import { NavigationContext } from '@react-navigation/native';
import { createRef, Fragment, type Ref, type RefObject, use, useEffect, useImperativeHandle, useState } from 'react';
import { AccessibilityInfo, Animated, Pressable, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { changePages } from '@/hooks/rootNavigation';
import { guardAgainstSecondTap } from '@/hooks/secondTap';
import { useTranslation } from '@/i18n/translate';
import { qeltoastmsgstyles } from '@/styles/toasts';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { animate } from './animate';
import { Icon } from './Icon';
import { QELText } from './QELText';

export interface ToastOptions {
  message: string;
  type?: 'success' | 'error';
  /** Milliseconds until it starts to fade. */
  timeout?: number;
  /** Stays until the user closes it. An error without a next step also ends when they leave the page. */
  staysOpen?: boolean;
  /** Cannot be replaced by other messages. Otherwise errors replace successes, but not the reverse. */
  hasPriority?: boolean;
  /** An error that the user must have time to read: successes wait. */
  mustBeRead?: boolean;
  /** Links to the next step. */
  links?: readonly { text: string; onPress: () => void; testID?: string }[];
  /** The close button was pressed. */
  onClose?: () => void;
  /** The message's test id. */
  testID?: string;
}

export interface ToastHandle {
  /** Replaces the current toast. Does nothing if there is no message. */
  toast: (toast: ToastOptions) => void;
  /** Hides the current toast. With `message`, only if that is its text. */
  hide: (message?: string) => void;
}

/** All toast areas, in the order in which they were created, with whether their screen is in front. */
const toastAreas = new Map<ToastHandle, () => boolean>();

/** The toast area above all screens. It does not hide later messages of a screen. */
export const globalToastArea = createRef<ToastHandle>();

/** For messages while one screen replaces another. */
export const showGlobalToast = (toast: ToastOptions) => globalToastArea.current?.toast(toast);

/** Shows a toast on the current screen, for results that arrive after the user has left. */
export const showToastOnCurrentScreen = (toast: ToastOptions) => {
  const [area] = [...toastAreas].findLast(([, isInFront]) => isInFront()) ?? [];
  area?.toast(toast);
};

/** Shows the result of a form that has just been closed, on the page below it. */
export const showToastAfterClosing = (toast: ToastOptions) => changePages(() => showToastOnCurrentScreen(toast));

/** Whether the user sees the page of this toast area. */
export const isInFront = (area: ToastHandle | null): area is ToastHandle =>
  area !== null && toastAreas.get(area)?.() === true;

/**
 * Shows the result of a press in this toast area, or on the current screen if the user has left that one or opened
 * another above it.
 */
export const showToastInArea = ({ current: area }: RefObject<ToastHandle | null>, toast: ToastOptions) =>
  (isInFront(area) ? area.toast : showToastOnCurrentScreen)(toast);

const shownToasts = new Map<ToastHandle, ToastOptions>();

/** An error that must be read and that the user has not had time to read, and the success that waits for it. */
let unreadError: ToastOptions | undefined;
let showWaitingSuccess: (() => void) | undefined;

export const isAnyToastVisible = () => shownToasts.size > 0;

const isSuppressed = ({ type }: ToastOptions, area: ToastHandle | null) => {
  const shown = area && shownToasts.get(area);
  return shown?.hasPriority && (shown.type === 'error' || type !== 'error');
};

interface Props {
  ref: Ref<ToastHandle>;
  /** Pushes the content below down instead of covering it, so that the user can act on the message. */
  inFlow?: boolean;
  /** Short successes cover the header's title, so that the order bar below it can be pressed. */
  overTitle?: boolean;
}

/** The toast area of a screen. Show toasts through its `ref`. */
export const QELToastMessage = ({ ref, inFlow, overTitle }: Props) => {
  const { theme } = useTheme();
  const styles = qeltoastmsgstyles(theme);
  const insets = use(SafeAreaInsetsContext);
  const [shown, setShown] = useState<ToastOptions>();
  const [visibility] = useState(() => new Animated.Value(0));

  const [area] = useState<ToastHandle>(() => ({
    toast: (toast) => {
      if (!toast.message || isSuppressed(toast, area) || isSuppressed(toast, globalToastArea.current)) return;
      showWaitingSuccess = unreadError && toast.type !== 'error' ? () => area.toast(toast) : undefined;
      if (showWaitingSuccess) return;
      globalToastArea.current?.hide();
      // another message can come before this one is drawn
      shownToasts.set(area, toast);
      setShown({ ...toast });
    },
    hide: (message) => {
      if (message !== undefined && shownToasts.get(area)?.message !== message) return;
      shownToasts.delete(area);
      setShown(undefined);
    },
  }));
  useImperativeHandle(ref, () => area, [area]);
  const navigation = use(NavigationContext);
  useEffect(() => {
    toastAreas.set(area, () => navigation?.isFocused() ?? true);
    return () => {
      toastAreas.delete(area);
      shownToasts.delete(area);
    };
  }, [navigation, area]);

  // "try again" would be wrong later, when the dish is in the cart after all. A next step is still offered
  useEffect(() => {
    const isOver = (toast?: ToastOptions) =>
      toast?.type === 'error' && toast.staysOpen && !toast.links && !toast.onClose;
    return navigation?.addListener('blur', () => setShown((toast) => (isOver(toast) ? undefined : toast)));
  }, [navigation]);

  // each toast has its own timer
  useEffect(() => {
    if (!shown) return;
    AccessibilityInfo.announceForAccessibility(shown.message);
    animate(visibility, 1, 200);
    if (shown.staysOpen) return;
    const fade = () => animate(visibility, 0, 600, () => setShown(undefined));
    const timer = setTimeout(fade, shown.timeout ?? 3000);
    return () => clearTimeout(timer);
  }, [shown, visibility]);

  useEffect(() => {
    if (!shown) return;
    shownToasts.set(area, shown);
    return () => void shownToasts.delete(area);
  }, [shown, area]);

  useEffect(() => {
    if (!shown?.mustBeRead) return;
    unreadError = shown;
    const end = () => {
      if (unreadError !== shown) return;
      unreadError = undefined;
      showWaitingSuccess?.();
    };
    const timer = setTimeout(end, READING_TIME);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [shown]);

  if (!shown) return null;
  const rise = visibility.interpolate({ inputRange: [0, 1], outputRange: [-16, 0] });
  const top = insets?.top ?? 0;
  const isOverTitle = overTitle && isNote(shown);
  const place = isOverTitle ? [styles.overTitle, { top }] : [styles.floating, { top: top + HEADER_HEIGHT }];
  return (
    <Animated.View style={[inFlow ? styles.inFlow : place, { opacity: visibility, transform: [{ translateY: rise }] }]}>
      {isOverTitle ? <Note {...shown} /> : <Banner {...shown} hide={() => setShown(undefined)} />}
    </Animated.View>
  );
};

/** How long such an error delays successes, in milliseconds. */
const READING_TIME = 3000;

/** The height of a header in points. Back button and cart count stay visible. */
const HEADER_HEIGHT = 60;

/** As many letters fit into two lines between the header's buttons on a small phone. */
const NOTE_LENGTH = 24;

const isNote = ({ message, type, links, staysOpen }: ToastOptions) =>
  message.length <= NOTE_LENGTH && type !== 'error' && !links && !staysOpen;

/** A short success. It has no close button, because it covers nothing that can be pressed. */
const Note = ({ message, testID }: ToastOptions) => {
  const { theme } = useTheme();
  const styles = qeltoastmsgstyles(theme);
  return (
    <View role="alert" style={[styles.box, styles.note, styles.toastContainer]}>
      <Icon name="checkmark-circle" width={20} height={20} fill={colorConstants.iconSuccess} />
      <QELText style={[styles.toastText, styles.noteText]} testID={testID}>
        {message}
      </QELText>
    </View>
  );
};

const Banner = ({
  message,
  type = 'success',
  links = [],
  onClose,
  testID,
  hide,
}: ToastOptions & { hide: () => void }) => {
  const { theme } = useTheme();
  const styles = qeltoastmsgstyles(theme);
  const { t } = useTranslation();
  const isError = type === 'error';
  const color = isError ? colorConstants.iconError : colorConstants.iconSuccess;
  const text = isError ? styles.errorText : styles.toastText;

  const close = () => {
    // what was below the message is now under the finger
    guardAgainstSecondTap();
    hide();
    onClose?.();
  };

  return (
    <View role="alert" style={[styles.box, isError ? styles.errorToastContainer : styles.toastContainer]}>
      <Icon name={isError ? 'error' : 'checkmark-circle'} width={20} height={20} fill={color} />
      <View style={styles.toastView}>
        <QELText style={text} testID={testID}>
          {message}
        </QELText>
        {links.length > 0 && (
          <View style={styles.links}>
            {links.map((link, index) => (
              <Fragment key={link.text}>
                {index > 0 && <QELText style={text}>{t('welcomeScreen.or')}</QELText>}
                <Pressable
                  role="link"
                  onPress={link.onPress}
                  testID={
                    link.testID ?? tID(index > 0 ? 'qeltoastmessage/sub-message-2' : 'qeltoastmessage/sub-message')
                  }
                  style={({ pressed }) => [styles.link, pressed && styles.pressed]}
                >
                  <QELText style={[text, styles.linkText]}>{link.text}</QELText>
                </Pressable>
              </Fragment>
            ))}
          </View>
        )}
      </View>
      <Pressable
        role="button"
        aria-label={t('accessiblityLabel.close')}
        onPress={close}
        testID={tID('qeltoastmessage/close-button')}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <Icon name="close-without-fill" width={24} height={24} fill={color} />
      </Pressable>
    </View>
  );
};

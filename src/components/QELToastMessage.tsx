import { NavigationContext } from '@react-navigation/native';
import { createRef, Fragment, type Ref, type RefObject, use, useEffect, useImperativeHandle, useState } from 'react';
import { AccessibilityInfo, Animated, Pressable, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/translate';
import { qeltoastmsgstyles } from '@/styles/toasts';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Icon } from './Icon';
import { move } from './motion';
import { QELText } from './QELText';

export interface Toast {
  message: string;
  type?: 'success' | 'error';
  /** Milliseconds until it starts to fade. */
  timeout?: number;
  /** Stays until the user closes it. */
  stays?: boolean;
  /** Cannot be replaced by other messages. Otherwise errors replace successes, but not the reverse. */
  isFirst?: boolean;
  /** An error that the user must have time to read: successes wait. */
  isKept?: boolean;
  /** Links to the next step. */
  links?: readonly { text: string; onPress: () => void }[];
  /** The close button was pressed. */
  onClose?: () => void;
  /** The message's test id. */
  testID?: string;
}

export interface ToastHandle {
  /** Replaces the current toast. Does nothing if there is no message. */
  toast: (toast: Toast) => void;
  hide: () => void;
}

/** All toast areas, in the order in which they were created, with whether their screen is in front. */
const places = new Map<ToastHandle, () => boolean>();

/** The toast area above all screens. It does not hide later messages of a screen. */
export const overAll = createRef<ToastHandle>();

/** Shows a toast on the current screen, for results that arrive after the user has left. */
export const toastInFront = (toast: Toast) => {
  const [place] = [...places].findLast(([, isInFront]) => isInFront()) ?? [];
  place?.toast(toast);
};

/**
 * Shows the result of a press in `place`, or on the current screen if the user has left that one or opened another above
 * it.
 */
export const toastAt = ({ current: place }: RefObject<ToastHandle | null>, toast: Toast) =>
  (place && places.get(place)?.() ? place.toast : toastInFront)(toast);

/** The current toast of each area. */
const shownAt = new Map<ToastHandle, Toast>();

/** A kept error that the user has not had time to read, and the success that waits for it. */
let unread: Toast | undefined;
let waiting: (() => void) | undefined;

export const isToastShown = () => shownAt.size > 0;

const mustWait = ({ type }: Toast, place: ToastHandle | null) => {
  const shown = place && shownAt.get(place);
  return shown?.isFirst && (shown.type === 'error' || type !== 'error');
};

interface Props {
  ref: Ref<ToastHandle>;
  /** Pushes the content below down instead of covering it, so that the user can act on the message. */
  inFlow?: boolean;
}

/** The toast area of a screen. Show toasts through its `ref`. */
export const QELToastMessage = ({ ref, inFlow }: Props) => {
  const { theme } = useTheme();
  const styles = qeltoastmsgstyles(theme);
  const insets = use(SafeAreaInsetsContext);
  const [shown, setShown] = useState<Toast>();
  const [presence] = useState(() => new Animated.Value(0));

  const [place] = useState<ToastHandle>(() => ({
    toast: (toast) => {
      if (!toast.message || mustWait(toast, place) || mustWait(toast, overAll.current)) return;
      waiting = unread && toast.type !== 'error' ? () => place.toast(toast) : undefined;
      if (waiting) return;
      overAll.current?.hide();
      // another message can come before this one is drawn
      shownAt.set(place, toast);
      setShown({ ...toast });
    },
    hide: () => {
      shownAt.delete(place);
      setShown(undefined);
    },
  }));
  useImperativeHandle(ref, () => place, [place]);
  const navigation = use(NavigationContext);
  useEffect(() => {
    places.set(place, () => navigation?.isFocused() ?? true);
    return () => {
      places.delete(place);
      shownAt.delete(place);
    };
  }, [navigation, place]);

  // each toast has its own timer
  useEffect(() => {
    if (!shown) return;
    AccessibilityInfo.announceForAccessibility(shown.message);
    move(presence, 1, 200);
    if (shown.stays) return;
    const fade = () => move(presence, 0, 600, () => setShown(undefined));
    const timer = setTimeout(fade, shown.timeout ?? 3000);
    return () => clearTimeout(timer);
  }, [shown, presence]);

  useEffect(() => {
    if (!shown) return;
    shownAt.set(place, shown);
    return () => void shownAt.delete(place);
  }, [shown, place]);

  useEffect(() => {
    if (!shown?.isKept) return;
    unread = shown;
    const end = () => {
      if (unread !== shown) return;
      unread = undefined;
      waiting?.();
    };
    const timer = setTimeout(end, READING);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [shown]);

  if (!shown) return null;
  const rise = presence.interpolate({ inputRange: [0, 1], outputRange: [-16, 0] });
  return (
    <Animated.View
      style={[
        inFlow ? styles.inFlow : [styles.place, { top: (insets?.top ?? 0) + HEADER }],
        { opacity: presence, transform: [{ translateY: rise }] },
      ]}
    >
      <Banner {...shown} hide={() => setShown(undefined)} />
    </Animated.View>
  );
};

/** How long a kept error keeps successes waiting, in milliseconds. */
const READING = 3000;

/** The height of a header in points. Back button and cart count stay visible. */
const HEADER = 60;

const Banner = ({ message, type = 'success', links = [], onClose, testID, hide }: Toast & { hide: () => void }) => {
  const { theme } = useTheme();
  const styles = qeltoastmsgstyles(theme);
  const { t } = useTranslation();
  const isError = type === 'error';
  const color = isError ? colorConstants.iconError : colorConstants.iconSuccess;
  const text = isError ? styles.errorText : styles.toastText;

  const close = () => {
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
            {links.map((link, place) => (
              <Fragment key={link.text}>
                {place > 0 && <QELText style={text}>{t('welcomeScreen.or')}</QELText>}
                <Pressable
                  role="link"
                  onPress={link.onPress}
                  testID={tID(`qeltoastmessage/sub-message${place > 0 ? `-${place + 1}` : ''}`)}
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

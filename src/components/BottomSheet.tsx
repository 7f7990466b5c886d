import { NavigationContext } from '@react-navigation/native';
import {
  memo,
  type PropsWithChildren,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Animated, KeyboardAvoidingView, Modal, Pressable, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { focusSheetHeading, rememberFocus, SheetIdContext } from '@/hooks/headings';
import { registerSheet } from '@/hooks/openSheets';
import { useIgnoreSecondTap } from '@/hooks/secondTap';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useIsPageInFront } from '@/hooks/useIsPageInFront';
import { useOnChange } from '@/hooks/useOnChange';
import { Blur } from '@/platform/Blur';
import { platformName } from '@/platform/device';
import { setIsSessionExpired } from '@/store/user/slice';
import { qelmodalstyles } from '@/styles/modals';
import { SCREEN_HEIGHT } from '@/theme/scale';
import { useTheme } from '@/theme/ThemeProvider';
import { animate } from './animate';
import { useDragDown } from './useDragDown';

export interface BottomSheetProps {
  isVisible: boolean;
  /**
   * The sheet has closed itself: by a swipe, the back button or the backdrop, because its page was left, or because the
   * session ended.
   */
  onClose?: () => void;
  /** The closing animation has ended. The next sheet can open only now. */
  onModalHide?: () => void;
}

interface Props extends BottomSheetProps {
  onBackdropPress?: () => void;
  backdrop?: 'dark' | 'light';
  /** Drawn above the sheet and the backdrop. */
  above?: ReactNode;
  children: ReactNode;
}

/** Slides in from the bottom above everything else. Its content is created anew each time it opens. */
export const BottomSheet = ({ isVisible, onClose, onModalHide, children, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qelmodalstyles(theme);
  const insets = use(SafeAreaInsetsContext);
  const titleId = useId();
  const dispatch = useAppDispatch();
  const isSessionExpired = useAppSelector((state) => state.userReducer.isSessionExpired);

  // stays closed even if the caller still passes `isVisible`
  const [isClosed, setClosed] = useState(false);
  if (isClosed && !isVisible) setClosed(false);
  const isWanted = isVisible && !isClosed;
  // a sheet that opens late waits until the user is back on its page
  const isPageInFront = useIsPageInFront();
  const page = use(NavigationContext);
  const isShown = isWanted && !isSessionExpired && isPageInFront;
  // while it slides out it is still rendered, but no longer shown
  const [isMounted, setMounted] = useState(isShown);
  if (isShown && !isMounted) setMounted(true);
  useIgnoreSecondTap(isShown);

  const [offset] = useState(() => new Animated.Value(SCREEN_HEIGHT));
  const [backdropOpacity] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(SCREEN_HEIGHT);

  const close = () => {
    onClose?.();
    setClosed(true);
  };
  const swipe = useDragDown(
    (distance) => offset.setValue(distance),
    (distance, speed) => (distance > height / 3 || speed > FLICK_SPEED ? close() : animate(offset, 0, 200)),
  );

  useOnChange([isSessionExpired], () => {
    if (!isSessionExpired) return;
    close();
    dispatch(setIsSessionExpired(false));
  });

  useOnChange([isPageInFront], () => {
    if (!isPageInFront && isMounted && isWanted) close();
  });

  useOnChange([isShown], () => {
    if (isShown) {
      animate(offset, 0, 320);
      animate(backdropOpacity, 1, 320);
      focusSheetHeading(titleId);
    } else if (isMounted) {
      backdropOpacity.setValue(0);
      // until it is gone, nothing behind it can be pressed
      animate(offset, height, 180, () => {
        setMounted(false);
        offset.setValue(SCREEN_HEIGHT);
      });
    }
  });

  // remember the focused element before the sheet takes the focus
  useLayoutEffect(() => (isMounted ? rememberFocus(titleId) : undefined), [isMounted, titleId]);

  const isIos = platformName === 'ios';
  const [isPresented, setPresented] = useState(false);
  const [isRequested, setRequested] = useState(true);
  const isMissing = isIos && isMounted && !isPresented;
  // iOS ignores a sheet that opens while a page is still closing, and reports nothing. So try again until it appears
  useEffect(() => {
    if (!isMissing) return;
    const timer = setInterval(() => setRequested((requested) => !requested), RETRY_INTERVAL);
    return () => {
      clearInterval(timer);
      setRequested(true);
    };
  }, [isMissing]);

  // iOS reports by itself when it has removed a sheet; the next one must wait for that
  const wasMounted = useRef(isMounted);
  useOnChange([isMounted], () => {
    if (wasMounted.current && !isMounted && !(isIos && isPresented)) onModalHide?.();
    wasMounted.current = isMounted;
  });
  const onIosDismiss = () => {
    setPresented(false);
    if (isPresented && !isMounted) onModalHide?.();
  };

  const closeIfShown = useEffectEvent(() => {
    if (isShown) close();
  });
  const isOnScreen = isMounted || isPresented;
  useEffect(() => (isOnScreen ? registerSheet(() => closeIfShown(), page) : undefined), [isOnScreen, page]);

  if (!isMounted && !isIos) return null;
  return (
    <Modal
      transparent
      visible={isMounted && isRequested}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => {
        if (isShown) close();
      }}
      {...(isIos && { onShow: () => setPresented(true), onDismiss: onIosDismiss })}
      aria-labelledby={titleId}
      testID="native-modal"
    >
      {isShown && (
        <Animated.View style={[styles.fill, { opacity: backdropOpacity }]}>
          <Blur kind={props.backdrop ?? 'dark'} style={styles.fill} />
        </Animated.View>
      )}
      <KeyboardAvoidingView
        behavior="padding"
        style={[styles.modalContainer, { paddingTop: insets?.top, pointerEvents: isShown ? 'auto' : 'box-only' }]}
      >
        <Pressable
          aria-hidden
          tabIndex={-1}
          // below a high sheet little more than the status bar is left
          hitSlop={{ top: insets?.top }}
          style={styles.beside}
          onPress={() => {
            close();
            props.onBackdropPress?.();
          }}
          testID="backdrop"
        />
        <Animated.View
          {...(isShown && swipe)}
          accessibilityViewIsModal
          onAccessibilityEscape={close}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[styles.modal, { paddingBottom: insets?.bottom, transform: [{ translateY: offset }] }]}
        >
          <View style={styles.topBarStyle} />
          <SheetIdContext value={titleId}>
            <Frozen isFrozen={!isShown}>{children}</Frozen>
          </SheetIdContext>
        </Animated.View>
      </KeyboardAvoidingView>
      {props.above}
    </Modal>
  );
};

/** Keeps the content unchanged while the sheet slides out, whatever the caller renders next. */
const Frozen = memo(
  ({ children }: PropsWithChildren<{ isFrozen: boolean }>) => children,
  (_, { isFrozen }) => isFrozen,
);

/** Milliseconds within which iOS shows a sheet, if it does. */
const RETRY_INTERVAL = 500;

/** The speed, in points per millisecond, from which a short swipe closes the sheet. */
const FLICK_SPEED = 0.6;

import {
  memo,
  type PropsWithChildren,
  type ReactNode,
  use,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Animated, KeyboardAvoidingView, Modal, Pressable, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { announceSheet, keepPlace, SheetTitle } from '@/hooks/headings';
import { useNewView } from '@/hooks/secondTap';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useIsPageInFront } from '@/hooks/useIsPageInFront';
import { useOnChange } from '@/hooks/useOnChange';
import { Blur } from '@/platform/Blur';
import { platformName } from '@/platform/device';
import { setIsSessionExpired } from '@/store/user/slice';
import { qelmodalstyles } from '@/styles/modals';
import { SCREEN_HEIGHT } from '@/theme/scale';
import { useTheme } from '@/theme/ThemeProvider';
import { move } from './motion';
import { useSwipeDown } from './useSwipeDown';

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
  const isShown = isWanted && !isSessionExpired && isPageInFront;
  // while it slides out it is still rendered, but no longer shown
  const [isThere, setThere] = useState(isShown);
  if (isShown && !isThere) setThere(true);
  useNewView(isShown);

  const [place] = useState(() => new Animated.Value(SCREEN_HEIGHT));
  const [veil] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(SCREEN_HEIGHT);

  const close = () => {
    onClose?.();
    setClosed(true);
  };
  const swipe = useSwipeDown(
    (way) => place.setValue(way),
    (way, speed) => (way > height / 3 || speed > FLICK ? close() : move(place, 0, 200)),
  );

  useOnChange([isSessionExpired], () => {
    if (!isSessionExpired) return;
    close();
    dispatch(setIsSessionExpired(false));
  });

  useOnChange([isPageInFront], () => {
    if (!isPageInFront && isThere && isWanted) close();
  });

  useOnChange([isShown], () => {
    if (isShown) {
      move(place, 0, 320);
      move(veil, 1, 320);
      announceSheet(titleId);
    } else if (isThere) {
      veil.setValue(0);
      // until it is gone, nothing behind it can be pressed
      move(place, height, 180, () => {
        setThere(false);
        place.setValue(SCREEN_HEIGHT);
      });
    }
  });

  // remember the focused element before the sheet takes the focus
  useLayoutEffect(() => (isThere ? keepPlace(titleId) : undefined), [isThere, titleId]);

  const isIos = platformName === 'ios';
  const [isUp, setUp] = useState(false);
  const [isTold, setTold] = useState(true);
  const isMissing = isIos && isThere && !isUp;
  // iOS ignores a sheet that opens while a page is still closing, and reports nothing. So try again until it appears
  useEffect(() => {
    if (!isMissing) return;
    const timer = setInterval(() => setTold((told) => !told), PATIENCE);
    return () => {
      clearInterval(timer);
      setTold(true);
    };
  }, [isMissing]);

  // iOS reports by itself when it has removed a sheet; the next one must wait for that
  const wasThere = useRef(isThere);
  useOnChange([isThere], () => {
    if (wasThere.current && !isThere && !(isIos && isUp)) onModalHide?.();
    wasThere.current = isThere;
  });
  const goneOnIos = () => {
    setUp(false);
    if (isUp && !isThere) onModalHide?.();
  };

  if (!isThere && !isIos) return null;
  return (
    <Modal
      transparent
      visible={isThere && isTold}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => {
        if (isShown) close();
      }}
      {...(isIos && { onShow: () => setUp(true), onDismiss: goneOnIos })}
      aria-labelledby={titleId}
      testID="native-modal"
    >
      {isShown && (
        <Animated.View style={[styles.fill, { opacity: veil }]}>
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
          style={[styles.modal, { paddingBottom: insets?.bottom, transform: [{ translateY: place }] }]}
        >
          <View style={styles.topBarStyle} />
          <SheetTitle value={titleId}>
            <Still still={!isShown}>{children}</Still>
          </SheetTitle>
        </Animated.View>
      </KeyboardAvoidingView>
      {props.above}
    </Modal>
  );
};

/** Keeps the content unchanged while the sheet slides out, whatever the caller renders next. */
const Still = memo(
  ({ children }: PropsWithChildren<{ still: boolean }>) => children,
  (_, { still }) => still,
);

/** Milliseconds within which iOS shows a sheet, if it does. */
const PATIENCE = 500;

/** The speed, in points per millisecond, from which a short swipe closes the sheet. */
const FLICK = 0.6;

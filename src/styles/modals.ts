import { look, pressed } from './look';
import { sheet } from './sheet';

/** All bottom sheets. */
export const qelmodalstyles = sheet((theme) => {
  const { card, line, sheetCorner } = look(theme);
  const fill = { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 } as const;
  return {
    fill,
    modalContainer: fill,
    /** The part of the screen above the sheet. */
    beside: { flex: 1, minHeight: 20 },
    modal: {
      flexShrink: 1,
      overflow: 'hidden',
      borderTopLeftRadius: sheetCorner,
      borderTopRightRadius: sheetCorner,
      backgroundColor: card,
      /** Dragging the sheet with a mouse must not select text. */
      userSelect: 'none',
    },
    topBarStyle: {
      alignSelf: 'center',
      width: 48,
      height: 4,
      marginTop: 8,
      borderRadius: 2,
      backgroundColor: line,
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    /** Lower than the toasts of a page, so that the sheet's header stays visible. */
    toasts: { position: 'absolute', top: 32, left: 0, right: 0 },
  };
});

/** A question or message in a sheet: an icon, a title, a text and the buttons. */
export const qelmodalcontentstyles = sheet((theme) => {
  const { ink, subtle, heading, named } = look(theme);
  return {
    mainView: { flexShrink: 1, paddingBottom: 20 },
    scroller: { flexGrow: 0, flexShrink: 1 },
    /** The padding at the bottom is for the frame of a focused field. */
    iconMessageView: { alignItems: 'center', paddingTop: 16, paddingBottom: 2, paddingHorizontal: 20, gap: 8 },
    modalIconStyle: {
      width: 72,
      height: 72,
      alignItems: 'center',
      justifyContent: 'center',
      marginBottom: 12,
      borderRadius: 36,
      backgroundColor: theme.colors.brand.warningbackground,
    },
    textStyle: { ...heading, fontSize: 24, lineHeight: 30, color: ink, textAlign: 'center' },
    /** Leaves room for the close button. */
    textView: { marginHorizontal: 32 },
    named,
    subTextStyle: { ...theme.text.body1, color: subtle, textAlign: 'center' },
    buttonView: { gap: 12, paddingTop: 22, paddingHorizontal: 20 },
    closeModalContainer: {
      position: 'absolute',
      zIndex: 1,
      top: 4,
      right: 8,
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
    },
    pressed,
  };
});

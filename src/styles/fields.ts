/*
 * Styles a text field with a label that moves, a frame that shows its state, and a line of help or
 * error text below. The frame and label styles build on each other: a state is added after the
 * base and replaces a few of its properties.
 */
import { look } from './look';
import { sheet } from './sheet';

/**
 * Shared by the raised label and the texts below the field, so that they keep the same size.
 */
const small = { fontSize: 12, lineHeight: 16 };

export const qelTextInputStyles = sheet((theme) => {
  const { nunitoSans, nunitoSansSemiBold, nunitoSansBold } = theme.fonts.brandFonts;
  const { card, line, ink, subtle, chosen, error, inactive, onInactive, fieldCorner } = look(theme);
  // The frame is 54 high inside its borders, so a label 22 high starts at (54 - 22) / 2 = 16 to be
  // centred. Raised, it moves to 8, into the room that the input's paddingTop keeps free.
  // labelArea covers the input and must ignore touches, or a tap on it would not reach the input.
  // The focus and error rings are shadows, which thicken the border from 1 to 2 without moving the
  // content. Both set the same properties, so the later one wins.
  return {
    container: { alignSelf: 'stretch', gap: 6 },
    frame: {
      flexDirection: 'row',
      minHeight: 56,
      borderWidth: 1,
      borderColor: line,
      borderRadius: fieldCorner,
      backgroundColor: card,
    },
    frameFocused: { borderColor: chosen, boxShadow: `0 0 0 1px ${chosen}` },
    frameError: { borderColor: error, boxShadow: `0 0 0 1px ${error}` },
    frameOff: { borderColor: inactive, backgroundColor: inactive },

    /** The label is inside an empty field, and above the text of a filled one. */
    labelArea: { position: 'absolute', left: 16, right: 16, top: 0, bottom: 0, pointerEvents: 'none' },
    label: { top: 16, fontFamily: nunitoSans, fontSize: 16, lineHeight: 22, color: subtle },
    labelRaised: { top: 8, ...small },
    InputStyle: {
      flex: 1,
      minWidth: 0,
      paddingHorizontal: 16,
      paddingTop: 22,
      paddingBottom: 8,
      fontFamily: nunitoSansSemiBold,
      fontSize: 16,
      color: ink,
      /** The frame shows the focus. */
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    disableInputStyle: { color: onInactive },

    rightButtonStyle: { minWidth: 48, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
    rightButtonText: { fontFamily: nunitoSansBold, fontSize: 14, color: ink, textDecorationLine: 'underline' },

    fieldBelowTextStyle: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingHorizontal: 16 },
    fieldBelowText: { fontFamily: nunitoSans, ...small, color: subtle },
    errorStyle: { flexDirection: 'row', alignItems: 'flex-start', gap: 6, paddingHorizontal: 16 },
    errorText: { flex: 1, fontFamily: nunitoSansSemiBold, ...small, color: error },
  };
});

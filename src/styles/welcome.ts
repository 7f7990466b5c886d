/*
 * Styles a page with a picture that takes the free height, a mark over its upper part and centred
 * texts below. A variant for `doviks` enlarges the title.
 */
import { look } from './look';
import { sheet } from './sheet';

export const qelwelcome = sheet(
  (theme) => {
    const { page, ink, subtle, heading } = look(theme);
    // The negative margin of `text` cancels the container's gap, leaving the title's own 12
    // between them.
    return {
      viewContainer: { flex: 1, backgroundColor: page },
      picture: { flex: 1, minHeight: 200, overflow: 'hidden' },
      /** Above the picture of the food. */
      mark: { position: 'absolute', left: 0, right: 0, height: '42%', alignItems: 'center', justifyContent: 'center' },
      welcomesubcontainer: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
      title: { ...heading, fontSize: 36, lineHeight: 44, color: ink, textAlign: 'center', marginBottom: 12 },
      text: { ...theme.text.body1, marginTop: -12, marginBottom: 12, color: subtle, textAlign: 'center' },
    };
  },
  { doviks: () => ({ title: { fontSize: 42, lineHeight: 44 } }) },
);

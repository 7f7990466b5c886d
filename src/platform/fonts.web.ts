/**
 * Makes each file, here an address, known under its family name. The browser fetches it when a text needs it, and draws in
 * the system's face until it is there.
 */
export const loadFonts = async (files: Record<string, unknown>): Promise<void> => {
  for (const [family, file] of Object.entries(files))
    document.fonts.add(new FontFace(family, `url("${file}")`, { display: 'swap' }));
};

/**
 * Registers each font's address under its family name. The browser loads it when a text needs it, and uses the system's
 * font until then.
 */
export const loadFonts = async (files: Record<string, unknown>): Promise<void> => {
  for (const [family, file] of Object.entries(files))
    document.fonts.add(new FontFace(family, `url("${file}")`, { display: 'swap' }));
};

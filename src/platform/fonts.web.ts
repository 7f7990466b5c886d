/**
 * Makes each file, here an address, known under its family name. Nothing waits for them: until they are there the browser
 * draws in the system's face.
 */
export const loadFonts = async (files: Record<string, unknown>): Promise<void> => {
  for (const [family, file] of Object.entries(files)) {
    const face = new FontFace(family, `url("${file}")`, { display: 'swap' });
    document.fonts.add(face);
    face.load().catch((error) => console.warn('A font is missing', error));
  }
};

/** Makes each file, here an address, known under its family name. */
export const loadFonts = async (files: Record<string, unknown>): Promise<void> => {
  const faces = Object.entries(files).map(([family, file]) => new FontFace(family, `url("${file}")`));
  for (const face of faces) document.fonts.add(face);
  await Promise.all(faces.map((face) => face.load()));
};

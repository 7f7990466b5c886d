/**
 * Writes an address below a base. Every value is encoded here and nowhere else. One that would lead to another resource
 * ("..", or nothing at all) gives the empty text, which no request accepts.
 */
export const below =
  (base: () => string) =>
  (texts: TemplateStringsArray, ...values: (string | number | boolean)[]) => {
    const encoded = values.map(encode);
    const inPath = (index: number) => !texts.slice(0, index + 1).some((text) => text.includes('?'));
    if (encoded.some((value, index) => inPath(index) && ['', '.', '..'].includes(value))) return '';
    return base() + String.raw({ raw: texts }, ...encoded);
  };

/** A text with half a character in it cannot be encoded. */
const encode = (value: string | number | boolean) => {
  try {
    return encodeURIComponent(value);
  } catch {
    return '';
  }
};

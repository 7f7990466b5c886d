/**
 * A template tag that builds an address below a base. It encodes every value. If a value is empty or "..", which would
 * lead to another resource, the address is empty and no request is sent.
 */
export const below =
  (baseAddress: () => string) =>
  (texts: TemplateStringsArray, ...values: (string | number | boolean)[]) => {
    const encoded = values.map(encode);
    const inPath = (index: number) => !texts.slice(0, index + 1).some((text) => text.includes('?'));
    if (encoded.some((value, index) => inPath(index) && ['', '.', '..'].includes(value))) return '';
    return baseAddress() + String.raw({ raw: texts }, ...encoded);
  };

/** `encodeURIComponent` throws if the text contains half a surrogate pair. */
const encode = (value: string | number | boolean) => {
  try {
    return encodeURIComponent(value);
  } catch {
    return '';
  }
};

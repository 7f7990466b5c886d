/** What the app hands to its feature provider. No screen asks for it. */
export const brandFeatureConfig = { curbside: true, product: true, codepushVersion: 0 };

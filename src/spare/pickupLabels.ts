/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

const pickupKeys: Record<string, string> = { inside: 'inside', curbside: 'curbside', 'drive thru': 'drivethru' };

/** The word by which a pickup method's accessibility text and test identifier are found. */
export const switchAccessibilityLabel = (label: string) => pickupKeys[label] ?? '';

/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

const pickupKeys: Record<string, string> = { inside: 'inside', curbside: 'curbside', 'drive thru': 'drivethru' };

/** The part of a pickup method's text key and test identifier that names the method. */
export const switchAccessibilityLabel = (label: string) => pickupKeys[label] ?? '';

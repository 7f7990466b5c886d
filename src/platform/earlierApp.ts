/**
 * Reads the profile that an older version of the app left on the phone: JSON with `Email`, and with `AppleUserId` after
 * a sign-in with Apple. That needs native code, which this build does not have, so it finds nothing.
 */
export const readEarlierProfile = async (): Promise<string> => '';

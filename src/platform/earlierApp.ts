/**
 * What the app that this one replaces has left on the phone: the profile of its member as JSON, with `Email` and, for
 * whoever signed in with Apple, `AppleUserId`. Its storage can be read only by native code of its own, which this build
 * does not have: nothing is found.
 */
export const readEarlierProfile = async (): Promise<string> => '';

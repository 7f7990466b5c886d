/** What whoever completes a sign-up agrees to. */
export const QELPrefilledSignupFooter = () => null;

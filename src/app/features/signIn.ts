/** Signing in and up, and the questions for new members. */
export { QELConfirmPersonal } from '@/screens/account/QELConfirmPersonal';
export { QELPersonalInfo } from '@/screens/account/QELPersonalInfo';
export { QELEnableNotification } from '@/screens/onboarding/QELEnableNotification';
export { QELOnboarding } from '@/screens/onboarding/QELOnboarding';
export { QELPrefilledSignup } from '@/screens/signIn/afterOrder/QELPrefilledSignup';
export { QELResetPassword } from '@/screens/signIn/QELResetPassword';
export { QELSignIn } from '@/screens/signIn/QELSignIn';
export { LeaveSignUp } from '@/screens/signIn/signUp/LeaveSignUp';
export { QELLetsGetStarted } from '@/screens/signIn/signUp/QELLetsGetStarted';
export { QELOneLastThing } from '@/screens/signIn/signUp/QELOneLastThing';
export { QELScoreExclusivePerks } from '@/screens/signIn/signUp/QELScoreExclusivePerks';
export { QELSignUp } from '@/screens/signIn/signUp/QELSignUp';

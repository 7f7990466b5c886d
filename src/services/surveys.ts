import { settings } from '@/config/settings';
import { platformName } from '@/platform/device';
import { closeSurvey, showSurvey, startSurveys } from '@/platform/surveys';

const onPhone = (ios: string, android: string) => (platformName === 'ios' ? ios : android);

export const MedalliaInitialize = () =>
  startSurveys({ apiKey: onPhone(settings.MedalliaAPIIos, settings.MedalliaAPIAndroid).trim() });

/** Opens the survey about the app. */
export const MedalliaGiveFeedback = () =>
  showSurvey(onPhone(settings.FeedbackFormIdIos, settings.FeedbackFormIdAndroid));

/** Opens the survey about an order. */
export const MedalliaOrderFeedback = () =>
  showSurvey(onPhone(settings.MedalliaFeedbackFormIdIos, settings.MedalliaFeedbackFormIdAndroid));

export const MedalliaCloseForm = () => closeSurvey();

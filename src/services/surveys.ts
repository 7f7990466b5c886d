/*
 * Starts the survey service and opens or closes its forms, choosing the key and form numbers for
 * the phone's system.
 */
import { settings } from '@/config/settings';
import { platformName } from '@/platform/device';
import { closeSurvey, showSurvey, startSurveys } from '@/platform/surveys';

/**
 * Every platform other than iOS gets the Android value.
 */
const forSystem = (ios: string, android: string) => (platformName === 'ios' ? ios : android);

/**
 * Spaces or line breaks around the configured key are cut off before it is used.
 */
export const MedalliaInitialize = () =>
  startSurveys({ apiKey: forSystem(settings.MedalliaAPIIos, settings.MedalliaAPIAndroid).trim() });

/** Opens the survey about the app. */
export const MedalliaGiveFeedback = () =>
  showSurvey(forSystem(settings.FeedbackFormIdIos, settings.FeedbackFormIdAndroid));

/** Opens the survey about an order. */
export const MedalliaOrderFeedback = () =>
  showSurvey(forSystem(settings.MedalliaFeedbackFormIdIos, settings.MedalliaFeedbackFormIdAndroid));

export const MedalliaCloseForm = () => closeSurvey();

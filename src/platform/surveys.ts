import { record } from './recorder';

export const startSurveys = (options: { apiKey: string }) => record('surveys', 'start', options);

/** Returns false if there is no such form. */
export const showSurvey = (formId: string) => {
  if (formId) record('surveys', 'show', { formId });
  return formId !== '';
};

export const closeSurvey = () => record('surveys', 'close');

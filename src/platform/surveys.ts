import { record } from './recorder';

export const startSurveys = (options: { apiKey: string }) => record('surveys', 'start', options);

export const showSurvey = (formId: string) => record('surveys', 'show', { formId });

export const closeSurvey = () => record('surveys', 'close');

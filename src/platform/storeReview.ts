import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The system decides whether the user sees the question. */
export const askForReview = async (): Promise<void> => {
  if (await isAvailableAsync()) await requestReview();
};

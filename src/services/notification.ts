import { readSecret, removeSecret, writeSecret } from '@/platform/secureStore';
import type { PushRegistrationRequest } from '@/types/session';
import { createQueue } from '@/utils/queue';
import { endpoints } from './endpoints';
import { post, put } from './ownServices';
import { clearRequestLog } from './requestLog';

/** Keeps a slow removal from undoing a later registration. */
const inQueue = createQueue();

/**
 * Registers a phone for push messages, or removes it. A removal is kept until the service has answered it. Otherwise
 * the phone's next user could get the former member's messages.
 */
export const pushRegistrationAPI = {
  /** Returns whether the service has answered. */
  register: (registration: PushRegistrationRequest) =>
    inQueue(async () => {
      const removals = await readRemovalsOfOthers(registration);
      await keepRemovals(removals);
      await sendRemovals(removals);
      return isAnswered(await post(endpoints.registerNotification(), registration));
    }),
  deregister: (registration: PushRegistrationRequest) =>
    inQueue(async () => {
      const removals = [...(await readRemovalsOfOthers(registration)), registration];
      await keepRemovals(removals);
      await sendRemovals(removals);
    }),
  retryRemovals: () => inQueue(async () => sendRemovals(await readRemovals())),
};

/** Removals name members, so only the secure store may keep them. */
const ENTRY = 'pushRemovals';

const readRemovals = async (): Promise<PushRegistrationRequest[]> => {
  try {
    return JSON.parse((await readSecret(ENTRY)) ?? '[]');
  } catch {
    return [];
  }
};

const readRemovalsOfOthers = async ({ email }: PushRegistrationRequest) =>
  (await readRemovals()).filter((removal) => removal.email !== email);

const keepRemovals = (removals: PushRegistrationRequest[]) =>
  (removals.length ? writeSecret(ENTRY, JSON.stringify(removals)) : removeSecret(ENTRY)).catch(() =>
    console.warn('The removal from push messages cannot be kept'),
  );

/** Whether the service has answered. A refusal counts, too: the next try would get the same one. */
const isAnswered = (answer?: { code?: string }) => /^[24]/.test(answer?.code ?? '');

const sendRemovals = async (removals: PushRegistrationRequest[]) => {
  const unanswered: PushRegistrationRequest[] = [];
  for (const removal of removals) {
    const answer = await put(endpoints.deregisterNotification(), removal);
    if (!isAnswered(answer)) unanswered.push(removal);
    // the request names a member who may have signed out
    clearRequestLog();
  }
  if (unanswered.length < removals.length) await keepRemovals(unanswered);
};

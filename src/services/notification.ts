import type { PushRegistrationRequest } from '@/types/session';
import { endpoints } from './endpoints';
import { post, put } from './ownServices';

/** Registers a phone for push messages, or removes it. */
export const pushRegistrationAPI = {
  register: (registration: PushRegistrationRequest) => post(endpoints.registerNotification(), registration),
  deregister: (registration: PushRegistrationRequest) => put(endpoints.deregisterNotification(), registration),
};

import type { PushRegistrationRequest } from '@/types/session';
import { endpoints } from './endpoints';
import { post, put } from './ownServices';

/** Puts a phone on the list for push messages, or takes it off. */
export const pushRegistrationAPI = {
  register: (registration: PushRegistrationRequest) => post(endpoints.registerNotification(), registration),
  deregister: (registration: PushRegistrationRequest) => put(endpoints.deregisterNotification(), registration),
};

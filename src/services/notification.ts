import type { PushRegistrationRequest } from '@/types/session';
import { endpoints } from './endpoints';
import { post, put } from './ownServices';

/** Puts a phone on the list for push messages, or takes it off. */
export const pushRegistrationAPI = {
  register: (registration: PushRegistrationRequest, token?: string) =>
    post(endpoints.registerNotification(), registration, token),
  deregister: (registration: PushRegistrationRequest, token?: string) =>
    put(endpoints.deregisterNotification(), registration, token),
};

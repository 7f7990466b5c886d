/*
 * Passes the app's requests to the gateway and puts each answer into the response object that the
 * request was created with. `start` returns whichever settles first, the answer or a cancellation.
 */
import type { Gateway } from '../../gateway/gateway.ts';
import type { Device } from './device.ts';
import { Emitter } from './emitter.ts';

interface Call {
  method?: string;
  headers?: [string, string][];
}

/** Stands in for Expo's `fetch`. The gateway answers every call, and its clock follows the phone's. */
export const network = ({ clock }: Device, gateway: Gateway) => {
  // Expo's own class reads these through `super`, which finds no fields
  class NativeResponse extends Emitter {
    head?: Response;
    content = new ArrayBuffer(0);

    get status() {
      return this.head?.status;
    }
    get _rawHeaders() {
      return [...(this.head?.headers ?? [])];
    }
    async text() {
      return new TextDecoder().decode(this.content);
    }
  }

  class NativeRequest extends Emitter {
    readonly response: NativeResponse;
    cancel = () => {};

    constructor(response: NativeResponse) {
      super();
      this.response = response;
    }
    async call(url: string, { method = 'GET', headers = [] }: Call, body: BodyInit | null) {
      // Set before each call, so that the gateway dates its answer by the phone's present time.
      gateway.control.clock({ set: new Date(clock.now()).toISOString() });
      const answer = await gateway.fetch(new Request(url, { method, headers, body }));
      // The body is read completely before `head` is set, so `status` stays undefined until the
      // content is there.
      this.response.content = await answer.arrayBuffer();
      this.response.head = answer;
    }
    start(url: string, call: Call, body: BodyInit | null) {
      const answer = this.call(url, call, body);
      clock.waitFor(answer);
      const cancelled = new Promise((_, reject) => {
        // This rejects only the promise that `start` returned. The call itself runs on and still
        // fills the response.
        this.cancel = () => reject(new Error('The request was cancelled'));
      });
      return Promise.race([answer, cancelled]);
    }
  }
  return { NativeRequest, NativeResponse };
};

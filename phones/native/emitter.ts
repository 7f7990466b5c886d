type Listener = (...payload: unknown[]) => void;

/** What Expo's native modules and shared objects have in common. */
export class Emitter {
  readonly #listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const all = this.#listeners.get(event) ?? new Set();
    this.#listeners.set(event, all.add(listener));
    return { remove: () => all.delete(listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.#listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string) {
    this.#listeners.delete(event);
  }
  emit(event: string, ...payload: unknown[]) {
    for (const listener of [...(this.#listeners.get(event) ?? [])]) listener.apply(this, payload);
  }
  listenerCount(event: string) {
    return this.#listeners.get(event)?.size ?? 0;
  }
  release() {}
}

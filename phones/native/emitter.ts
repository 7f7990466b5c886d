/**
 * Keeps a set of listeners for each event name. Emitting walks over a copy of that set, so a
 * listener may remove itself during delivery without disturbing the others.
 */
type Listener = (...payload: unknown[]) => void;

/** The base class of Expo's native modules and shared objects. */
export class Emitter {
  readonly #listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const all = this.#listeners.get(event) ?? new Set();
    this.#listeners.set(event, all.add(listener));
    return { remove: () => all.delete(listener) };
  }
  emit(event: string, ...payload: unknown[]) {
    for (const listener of [...(this.#listeners.get(event) ?? [])]) listener.apply(this, payload);
  }
}

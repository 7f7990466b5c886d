/*
 * Lets a keyboard trigger what a shake does on a phone. `code` names the key's position, whatever
 * the layout.
 */
import type { Unsubscribe } from '@/types/device';
import { onPageEvent } from './page';

/** Ctrl+Shift+D acts as a shake. */
export const onShake = (listener: () => void): Unsubscribe =>
  onPageEvent('keydown', (event) => {
    const { code, ctrlKey, shiftKey }: Partial<KeyboardEvent> = event;
    if (code !== 'KeyD' || !ctrlKey || !shiftKey) return;
    event.preventDefault();
    listener();
  });

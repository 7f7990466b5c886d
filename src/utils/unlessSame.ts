/** The new value, or the old one if their content is the same: then nothing is drawn or stored again. */
export const newUnlessSame = <T>(next: T, old: T): T => (JSON.stringify(next) === JSON.stringify(old) ? old : next);

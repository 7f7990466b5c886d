/**
 * The new value, or the old one if their content is the same: then nothing is drawn or stored again. A picture's address
 * counts, although only its signature may be new: the old one can have expired.
 */
export const newUnlessSame = <T>(next: T, old: T): T => (JSON.stringify(next) === JSON.stringify(old) ? old : next);

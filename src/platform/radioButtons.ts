/** Phones have no keys for this. */
export const pressNeighbour = (_button: unknown, _step: number) => {};

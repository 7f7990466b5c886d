/** The services send dollars. To avoid rounding errors, the gateway calculates in whole cents. */
export const toCents = (dollars: number | string) => Math.round(Number(dollars) * 100);

export const percentOf = (cents: number, percent: number) => Math.round((cents * percent) / 100);

export const sumCents = (dollars: number[]) => dollars.reduce((sum, amount) => sum + toCents(amount), 0);

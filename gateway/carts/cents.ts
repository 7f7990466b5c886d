/** Money is reckoned in whole cents and told in dollars. */
export const toCents = (dollars: number | string) => Math.round(Number(dollars) * 100);

/** A share of an amount in cents, given in hundredths of a percent, half a cent up. */
export const shareOf = (cents: number, hundredths: number) => Math.round((cents * hundredths) / 10_000);

export const sumCents = (dollars: number[]) => dollars.reduce((sum, amount) => sum + toCents(amount), 0);

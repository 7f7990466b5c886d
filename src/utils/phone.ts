/** The ten digits of a telephone number, however it is written; the country's 1 before them is dropped. */
export const phoneUnmask = (phone: string) => phone.replace(/\D/g, '').replace(/^1(?=\d{10})/, '');

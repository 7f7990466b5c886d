/** The ten digits of a phone number in any format, without the country code 1. */
export const phoneUnmask = (phone: string) => phone.replace(/\D/g, '').replace(/^1(?=\d{10})/, '');

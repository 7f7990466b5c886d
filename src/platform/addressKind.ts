/** What an address from outside may open: a web page, another app for a contact, or nothing. */
export const addressKind = (address: string): 'page' | 'contact' | 'refused' => {
  if (/^https?:\/\/[^\s/\\]/i.test(address)) return 'page';
  return /^(mailto|tel):\S/i.test(address) ? 'contact' : 'refused';
};

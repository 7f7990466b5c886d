import type { GiftCardEntry } from '@/types/customer';

/**
 * Entered gift cards are identified by their number, saved ones by their account. One that was entered before it was
 * known to be saved is matched by its last digits and balance.
 */
export const isSameGiftCard = (one: GiftCardEntry, other: GiftCardEntry) => {
  if (one.accountid !== undefined && other.accountid !== undefined) return one.accountid === other.accountid;
  if (one.number && other.number) return one.number === other.number;
  const { metadata } = one.extra;
  const { lastfour, balance } = other.extra.metadata;
  return metadata.lastfour === lastfour && metadata.balance === balance;
};

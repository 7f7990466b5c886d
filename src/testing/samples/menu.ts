import type { Badge } from '@/types/menu';

/** The badges of a side dish, not sorted by priority. */
export const mockDipsAndSides: { badges: Badge[] } = {
  badges: [
    { code: 'FF', text: 'Fan Fave', colorHex: '#120011', priority: 4 },
    { code: 'TM', text: 'Dovik Monday', colorHex: '#522142', priority: 1 },
  ],
};

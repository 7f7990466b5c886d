import type { Badge } from '@/types/menu';

/** Badges of a side that is promoted on Mondays; the menu lists them in any order. */
export const mockDipsAndSides: { badges: Badge[] } = {
  badges: [
    { code: 'FF', text: 'Fan Fave', colorHex: '#120011', priority: 4 },
    { code: 'TM', text: 'Dovik Monday', colorHex: '#522142', priority: 1 },
  ],
};

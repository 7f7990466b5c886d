/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import type { ComponentProps } from 'react';
import { QELCustomProductCard } from '@/components/suggestions/QELCustomProductCard';

/** The same dish without a card of its own, for a coloured ground; its name is told in full. */
export const QELProductCard = (props: Omit<ComponentProps<typeof QELCustomProductCard>, 'isPlain'>) => (
  <QELCustomProductCard {...props} isPlain />
);

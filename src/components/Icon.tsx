import { brandNames } from '@/config/appConstants';
import { brandName } from '@/config/brand';
import { IconConfig as doviks } from '@/icons/doviks';
import type { IconTable } from '@/icons/drawing';
import { type DrawingProps, IconDrawing } from '@/icons/IconDrawing';
import { IconConfig as pomelin } from '@/icons/pomelin';

export type IconName = keyof typeof doviks | keyof typeof pomelin;

/** Draws the current brand's icon of this name, or nothing when that brand has none. */
export const Icon = ({ name, ...props }: DrawingProps & { name?: IconName | '' }) => {
  if (!name) return null;
  const table: IconTable = brandName() === brandNames.doviks ? doviks : pomelin;
  const drawing = table[name];
  if (!drawing) return null;
  return (
    <IconDrawing
      testID="Icon-component"
      style={standardSize}
      accessibilityLabel={name.replace('-', ' ')}
      accessibilityRole="image"
      {...props}
      drawing={drawing}
    />
  );
};

const standardSize = { width: 15, height: 15 };

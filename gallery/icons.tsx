/*
 * Draws the whole icon table of the current brand, followed by the variants that some drawings
 * hold for particular screens. The samples render through the app's `Icon`, by name and screen;
 * the drawing itself is passed along just to choose the background and the number of sizes.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { checkAppBrandName } from '@/config/brand';
import { IconConfig as doviks } from '@/icons/doviks';
import type { Drawing, IconTable } from '@/icons/drawing';
import { white } from '@/icons/glyph';
import type { IconName } from '@/icons/iconName';
import { IconConfig as pomelin } from '@/icons/pomelin';

/**
 * `Object.keys` yields plain strings. This guard narrows them to `IconName`, so that the table can
 * be indexed with them.
 */
const isName = (name: string): name is IconName => name in doviks || name in pomelin;

const Sample = ({ name, screen, drawing }: { name: IconName; screen?: string; drawing?: Drawing }) => {
  // White icons would vanish on a light page and get a grey ground. The drawing's own fill and
  // that of its first shape decide; later shapes are not consulted. Without a drawing the result
  // is false.
  const isLight = drawing?.fill === white || drawing?.shapes[0]?.fill === white;
  const shown = { name, screen, fill: '#0C1B2B' };
  return (
    <View style={{ minWidth: 76, gap: 2 }}>
      <View
        style={{
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'flex-end',
          gap: 4,
          backgroundColor: isLight ? '#7D8C89' : undefined,
        }}
      >
        <Icon {...shown} width={48} height={48} />
        {!drawing?.fixed && <Icon {...shown} width={24} height={24} />}
      </View>
      <Text style={{ maxWidth: 76, fontFamily: 'monospace', fontSize: 7, color: '#666666' }}>
        {screen ? `${name} (${screen})` : name}
      </Text>
    </View>
  );
};

/** All icons of the brand in two sizes, or in their only one. Variants for single screens come last. */
export const IconsPage = () => {
  const table: IconTable = checkAppBrandName('doviks') ? doviks : pomelin;
  const icons = Object.keys(table)
    .filter(isName)
    .map((name) => {
      const icon = table[name];
      // An entry without `shapes` still gets its sample, in both sizes, but it has no drawing and
      // so contributes no variants.
      return { name, drawing: icon && 'shapes' in icon ? icon : undefined };
    });
  return (
    <View style={{ margin: -12, flexDirection: 'row', flexWrap: 'wrap', gap: 10 }}>
      {icons.map((icon) => (
        <Sample key={icon.name} {...icon} />
      ))}
      {icons.flatMap(({ name, drawing }) =>
        Object.entries(drawing?.screens ?? {}).map(([screen, variant]) => (
          <Sample key={name + screen} name={name} screen={screen} drawing={variant} />
        )),
      )}
    </View>
  );
};

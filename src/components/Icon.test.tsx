/*
 * Checks that drawing an icon follows the current brand: each icon in a brand's table renders,
 * some icons replace the requested colour or size, and a name without an icon renders nothing.
 * Each test sets the brand before it renders, because the brand is kept outside the rendered tree
 * and would otherwise carry over from the test before.
 */
import { render, screen } from '@testing-library/react-native';
import { processColor, StyleSheet, View } from 'react-native';
import { brandNames, screenNames } from '@/config/appConstants';
import { setBrand } from '@/config/brand';
import { IconConfig as doviks } from '@/icons/doviks';
import type { IconName } from '@/icons/iconName';
import { IconConfig as pomelin } from '@/icons/pomelin';
import { colorConstants } from '@/theme/palettes';
import { theme } from '@/theme/theme';
import { Icon } from './Icon';

/** Icons are hidden from screen readers. */
const hidden = { includeHiddenElements: true };

/**
 * Narrows the plain strings from `Object.keys` to icon names. It drops none of them, because each
 * key comes from one of these two tables.
 */
const isName = (name: string): name is IconName => name in doviks || name in pomelin;

test.each([
  [brandNames.doviks, doviks],
  [brandNames.pomelin, pomelin],
])('%s draws every icon of its table', async (brand, table) => {
  setBrand(brand);
  const names = Object.keys(table).filter(isName);
  await render(
    <View>
      {names.map((name) => (
        <Icon key={name} name={name} testID={name} />
      ))}
    </View>,
  );
  // Comparing the list of undrawn names with an empty list makes a failure say which icons are
  // missing.
  expect(names.filter((name) => !screen.queryByTestId(name, hidden))).toEqual([]);
});

/**
 * `doviks` and `pomelin` already stand for the icon tables in this module, so the brand names need
 * other names.
 */
const { doviks: grill, pomelin: smoothies } = brandNames;
const { brand } = theme.colors;
const givenColor = '#123456';

// The columns are brand, icon, screen, expected colour and expected width. Each row requests 30 by
// 30 in `givenColor`, so any other value in the last two columns is one that the drawing sets
// itself. For example, "location" for `smoothies` takes the brand's background colour on the
// account screen but keeps `givenColor` without a screen, and "notification" keeps the colour but
// comes out 12 wide.
test.each<[string, IconName, string | undefined, string, number]>([
  [grill, 'location', screenNames.account, givenColor, 30],
  [smoothies, 'location', screenNames.account, brand.background, 30],
  [smoothies, 'location', undefined, givenColor, 30],
  [smoothies, 'chevron-right-small', undefined, brand.background, 30],
  [smoothies, 'obcheck-icon', screenNames.onboarding, colorConstants.overlayHighlight, 22],
  [smoothies, 'obcheck-icon', undefined, givenColor, 30],
  [smoothies, 'notification', undefined, givenColor, 12],
])('%s draws "%s" on screen %s in %s, %d wide', async (name, icon, screenName, color, width) => {
  setBrand(name);
  await render(<Icon name={icon} screen={screenName} width={30} height={30} fill={givenColor} testID="icon" />);
  const drawn = screen.getByTestId('icon', hidden);
  // The colour is searched for in the whole serialized tree, in its processed numeric form, so the
  // check does not depend on which shape carries it.
  expect(JSON.stringify(drawn.toJSON())).toContain(`{"type":0,"payload":${String(processColor(color))}}`);
  expect(StyleSheet.flatten(drawn.props.style)).toMatchObject({ width, height: width });
});

test('draws nothing for a name that the brand has no icon for', async () => {
  setBrand(grill);
  const { toJSON } = await render(<Icon name="eco" />);
  expect(toJSON()).toBeNull();
});

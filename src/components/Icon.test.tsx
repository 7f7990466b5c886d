import { render } from '@testing-library/react-native';
import { processColor } from 'react-native';
import { brandNames, screenNames } from '@/config/appConstants';
import { setBrand } from '@/config/brand';
import { theme } from '@/theme/theme';
import { Icon } from './Icon';

test.each([
  [brandNames.doviks, '#123456'],
  [brandNames.pomelin, theme.colors.brand.background],
])('%s draws from its own table', async (brand, color) => {
  setBrand(brand);
  const { toJSON } = await render(<Icon name="arrow-left" fill="#123456" screen={screenNames.address} />);
  expect(JSON.stringify(toJSON())).toContain(`"stroke":{"type":0,"payload":${String(processColor(color))}}`);
});

test('a name that the brand has no drawing for draws nothing', async () => {
  // @ts-expect-error: such a name can only come from data
  const { toJSON } = await render(<Icon name="no-such-icon" />);
  expect(toJSON()).toBeNull();
});

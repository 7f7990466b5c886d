const helpersFor = (window: { width: number; height: number }, fontScale: number) => {
  let helpers: (typeof import('./screenSizes') & typeof import('@/theme/scale')) | undefined;
  jest.isolateModules(() => {
    const { Dimensions, PixelRatio }: typeof import('react-native') = require('react-native');
    jest.spyOn(Dimensions, 'get').mockReturnValue({ ...window, scale: 2, fontScale });
    jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(fontScale);
    helpers = { ...require('./screenSizes'), ...require('@/theme/scale') };
  });
  if (!helpers) throw new Error('The helpers were not loaded');
  return helpers;
};

test('sizes follow the window and the text size at the start of the app', () => {
  const small = helpersFor({ width: 360, height: 865 }, 0.85);
  const large = helpersFor({ width: 400, height: 1730 }, 1.3);

  expect([small.scale(20), small.verticalScale(30), small.qelHandleWidth(20)]).toEqual([20, 30, '5.555555555555555%']);
  expect([large.scale(36), large.verticalScale(30), large.qelHandleWidth(48)]).toEqual([40, 60, '12%']);
  expect([small.qelBaseFonts(14), large.qelBaseFonts(14)]).toEqual([11.9, 14]);
});

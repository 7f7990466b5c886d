import { fireEvent, screen } from '@testing-library/react-native';
import { refusalOf } from '@/store/operation';
import { startTestApp } from '@/testing/testApp';
import { AddPromoCodeModal } from './AddPromoCodeModal';

test('a refused code is sent again only after a change, but after a lost answer at once', async () => {
  const { show } = startTestApp();
  const add = jest.fn(async (code: string) =>
    code === 'OLDCODE' ? refusalOf({ code: '400.13', message: 'This code has expired.' }) : refusalOf(),
  );
  await show(<AddPromoCodeModal isForOrder add={add} onClose={() => {}} />);
  const enter = (code: string) => fireEvent.changeText(screen.getByTestId('qeladdPromoCodeInfo/promoCode'), code);
  const press = () => fireEvent.press(screen.getByRole('button', { name: /^add to order/i }));
  await enter('OLDCODE');
  for (const _ of ['first', 'second']) await press();
  screen.getByText('This code has expired.');
  await enter('SAVE2');
  for (const _ of ['first', 'second']) await press();
  expect(add.mock.calls.flat()).toEqual(['OLDCODE', 'SAVE2', 'SAVE2']);
});

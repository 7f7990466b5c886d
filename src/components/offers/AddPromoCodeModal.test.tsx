/*
 * Presses the add button twice for each of three codes and compares the calls that reached `add`,
 * so what is tested is the sheet's own rule for sending a code again. A mock takes the place of
 * the request and answers by code: with a final refusal, a refusal without details, or the refusal
 * for a changed cart.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { cartChangedRefusal } from '@/store/cart/cartRefusals';
import { refusalOf } from '@/store/operation';
import { startTestApp } from '@/testing/testApp';
import { AddPromoCodeModal } from './AddPromoCodeModal';

test('a code is sent again only after a change if it was refused, but at once if the answer was lost or the cart had changed', async () => {
  const { show } = startTestApp();
  const outcomes: Record<string, ReturnType<typeof refusalOf>> = {
    OLDCODE: refusalOf({ code: '400.13', message: 'This code has expired.' }),
    SAVE2: refusalOf(),
    SAVE5: cartChangedRefusal(),
  };
  const add = jest.fn(async (code: string) => outcomes[code] ?? refusalOf());
  await show(<AddPromoCodeModal isForOrder add={add} onClose={() => {}} />);
  const enter = (code: string) => fireEvent.changeText(screen.getByTestId('qeladdPromoCodeInfo/promoCode'), code);
  const press = () => fireEvent.press(screen.getByRole('button', { name: /^add to order/i }));
  await enter('OLDCODE');
  for (const _ of ['first', 'second']) await press();
  screen.getByText('This code has expired.');
  // The query throws unless a disabled button matches, so this line is an assertion although it
  // has no `expect`.
  screen.getByRole('button', { name: /^add to order/i, disabled: true });
  for (const code of ['SAVE2', 'SAVE5']) {
    await enter(code);
    for (const _ of ['first', 'second']) await press();
  }
  // OLDCODE appears once because its second press is blocked; the other two appear once per press.
  expect(add.mock.calls.flat()).toEqual(['OLDCODE', 'SAVE2', 'SAVE2', 'SAVE5', 'SAVE5']);
});

import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import say from '#/static/texts/en';

import { NewGiftCardForm } from './NewGiftCardForm';

test('rejects a number that is too long for a gift card, instead of paying with a part of it', async () => {
  const onEntryChange = jest.fn();
  await renderPage(NewGiftCardForm, { contact: { email: 'ana@example.com' }, onEntryChange });
  const enter = (label: string, text: string) =>
    fireEvent.changeText(screen.getByLabelText(label), text);
  enter(say.NATIVE_ADD_CARD_EXPIRY_DATE_LABEL, '12/40');
  enter(say.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER, '1002000000000012');
  expect(screen.getByDisplayValue('1002 0000 0000 0012')).toBeOnTheScreen();
  expect(onEntryChange).toHaveBeenLastCalledWith(undefined);
  enter(say.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER, '100200000000001');
  expect(onEntryChange).toHaveBeenLastCalledWith(
    expect.objectContaining({ cardCode: '100200000000001' }),
  );
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { renderPage } from '#/components/page/pageTestUtils';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import { makeState } from '#/reducers/stateFixtures';
import say from '#/static/texts/en';

import { NewCardForm } from './NewCardForm';

test('a guest whose contact data is known finds the billing address of their last card filled in', async () => {
  const contact = {
    email: 'ana@example.com',
    phones: [{ country: 'MX', number: '5512345678' }],
  };
  const { country } = makeState();
  const countryContent = [{ code: '52', name: 'Mexico', value: 'MX' }];
  const { store, unmount } = await renderPage(
    NewCardForm,
    { hasBilling: true, contact, onEntryChange: jest.fn() },
    makeState({ country: { ...country, countryContent } }),
  );
  expect(screen.getByDisplayValue('ana@example.com')).toBeTruthy();
  expect(screen.getByDisplayValue('5512345678')).toBeTruthy();

  // If the user goes back to correct the address, the receipt still goes to the entered email.
  fireEvent.changeText(screen.getByLabelText(say.NATIVE_ADD_CARD_FULL_NAME_LABEL), 'Ana Rivera');
  unmount();
  render(
    <Provider store={store}>
      <NewCardForm hasBilling contact={{ email: 'ana@example.org' }} onEntryChange={jest.fn()} />
    </Provider>,
  );
  await act(async () => {});
  expect(screen.getByDisplayValue('Ana Rivera')).toBeTruthy();
  expect(screen.getByDisplayValue('ana@example.org')).toBeTruthy();

  // A typo that was corrected at once must not be stored.
  const email = screen.getByDisplayValue('ana@example.org');
  jest.useFakeTimers();
  for (const typed of ['ana@example.orgg', 'ana@example.org']) {
    fireEvent.changeText(email, typed);
    act(() => jest.runAllTimers());
  }
  jest.useRealTimers();
  expect(store.getState().form[PAYMENT_FORM_ID]?.values).toEqual({ cardHolderName: 'Ana Rivera' });
});

test.each([
  ['ana@example.com', 'the street and the phone of their last bill', 1],
  ['eva@example.com', 'nothing of who paid before', 0],
])('a guest who is reached at %s finds %s', async (email, _what, count) => {
  const { kx } = makeState();
  const payment = {
    email: 'ana@example.com',
    billingAddress: { addressOne: 'Calle Luna', country: 'MX' },
    phone: { isoCode: 'MX', phoneNumber: '5512345678' },
  };
  await renderPage(
    NewCardForm,
    { hasBilling: true, contact: { email }, onEntryChange: jest.fn() },
    makeState({ kx: { ...kx, storedForm: { ...kx.storedForm, payment } } }),
  );
  expect(screen.queryAllByDisplayValue('Calle Luna')).toHaveLength(count);
  expect(screen.queryAllByDisplayValue('5512345678')).toHaveLength(count);
  expect(screen.queryAllByDisplayValue(payment.email)).toHaveLength(count);
});

test("a member who books for others finds their own phone and street, not a traveler's phone", async () => {
  const { country } = makeState();
  const countryContent = [
    { code: '52', name: 'Mexico', value: 'MX' },
    { code: '1', name: 'United States', value: 'US' },
  ];
  const contactDetails = [{ country: 'US', number: '3125550142' }];
  const personalCreditCards = [{ billingAddress: { addressOne: 'Calle Sol', country: 'MX' } }];
  const contact = { phones: [{ country: 'MX', number: '9515550199' }] };
  await renderPage(
    NewCardForm,
    { hasBilling: true, contact, onEntryChange: jest.fn() },
    makeState({
      country: { ...country, countryContent },
      member: { passengerData: { contactDetails }, personalCreditCards },
    }),
  );
  expect(screen.getByDisplayValue('3125550142')).toBeTruthy();
  expect(screen.getByDisplayValue('Calle Sol')).toBeTruthy();
});

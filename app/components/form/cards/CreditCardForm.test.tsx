/*
 * Tests the credit card form through the screen, as a user would fill it in, and checks what it
 * reports to its parent through setFormValues. Navigation is mocked, so a picker never really
 * opens; pick takes the callback passed to the modal and calls it itself. The clock is fixed
 * before each test, so that expiry dates such as 12/29 stay in the future whenever the tests run.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';
import { CreditCardForm, type CreditCardFormProps } from './CreditCardForm';

const countryContent = [
  { code: '52', name: 'México', value: 'MX' },
  { code: '1', name: 'Estados Unidos', value: 'US' },
  { code: '34', name: 'España', value: 'ES' },
];

const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('picker');
const dismissModal = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();

jest.useFakeTimers();

beforeEach(() => setClock('2026-12-22'));
afterEach(() => setClock());

/**
 * Puts isSavingCard into the store state, not into the props. Each call makes a new setFormValues
 * mock, and getReport reads its latest call, so it has to be called again after every change.
 */
const renderForm = async (props: Partial<CreditCardFormProps> = {}, isSavingCard = false) => {
  const setFormValues = jest.fn();
  const { country, profile } = makeState();
  const state = makeState({
    country: { ...country, countryContent },
    profile: { ...profile, isSavingCard },
  });
  await renderPage(CreditCardForm, { isAddCard: true, setFormValues, ...props }, state);
  return { getReport: () => setFormValues.mock.lastCall?.[0] };
};

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

/**
 * The label is matched only at its start, up to a comma or colon, as more text can follow it. It
 * goes into the pattern unescaped, so it must not contain special characters.
 */
const pick = (label: string, value: string) => {
  fireEvent.press(screen.getByLabelText(new RegExp(`^${label}[,:]`)));
  const { onPress } = showModal.mock.lastCall![0].passProps as {
    onPress: (value: string, id: string) => void;
  };
  // The callback is called directly and not through fireEvent, so act is needed to apply its state
  // updates before the next line.
  act(() => onPress(value, 'picker'));
};

it('reports a card as valid once everything is filled in', async () => {
  const { getReport } = await renderForm();
  expect(getReport()).toMatchObject({ isValid: false, values: { lookupType: 'CREDIT_CARD' } });

  type(texts.NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER, '4111-1111-1111-1111');
  type(texts.NATIVE_ADD_CARD_FULL_NAME_LABEL, 'Ana Ruiz');
  type(texts.NATIVE_ADD_CARD_EXPIRY_DATE_LABEL, '12/2029');
  type(texts.NATIVE_ADD_CARD_STREET_LABEL, 'Paseo de la Reforma');
  type(texts.NATIVE_ADD_CARD_STREET_NUMBER_LABEL, '222');
  type(texts.NATIVE_ADD_CARD_CITY_LABEL, 'Ciudad de México');
  type(texts.NATIVE_ADD_CARD_ZIP_CODE_LABEL, '06600');
  type(texts.NATIVE_ADD_CARD_EMAIL_LABEL, 'ana@norvane.example');
  pick(texts.NATIVE_ADD_CARD_COUNTRY_LABEL, 'US');
  pick(texts.NATIVE_ADD_CARD_STATE_LABEL, 'TX');
  // Going from US back to MX drops the state TX. That is why the form is still invalid below, with
  // everything else filled in, until a Mexican state is picked.
  pick(texts.NATIVE_ADD_CARD_COUNTRY_LABEL, 'MX');
  type(texts.NATIVE_PAYMENT_FORM_INPUT_PHONE_NUMBER, '55 1234 5678');
  expect(getReport().isValid).toBe(false);
  pick(texts.NATIVE_ADD_CARD_STATE_LABEL, 'DIF');

  expect(dismissModal).toHaveBeenCalledWith('picker');
  // The report holds converted values: the card number loses its dashes, 12/2029 becomes 12-29,
  // and the brand is derived from the number. The phone has the country MX although the test picks
  // none for it.
  expect(getReport()).toEqual({
    isValid: true,
    values: {
      lookupType: 'CREDIT_CARD',
      cardType: 'VISA',
      ccNumber: '4111111111111111',
      cardHolderName: 'Ana Ruiz',
      expiryDate: '12-29',
      email: 'ana@norvane.example',
      billingAddress: {
        addressOne: 'Paseo de la Reforma',
        addressTwo: '222',
        city: 'Ciudad de México',
        zipCode: '06600',
        country: 'MX',
        state: 'DIF',
      },
      phone: { isoCode: 'MX', phoneNumber: '55 1234 5678' },
    },
  });
});

it('keeps the country of an entered phone number when the billing country changes', async () => {
  const { getReport } = await renderForm();
  // The prefix +1 is taken as the country US and removed from the number. None of the three
  // billing countries picked next may change that.
  type(texts.NATIVE_PAYMENT_FORM_INPUT_PHONE_NUMBER, '+1 512 555 0123');
  for (const country of ['MX', 'US', 'ES']) pick(texts.NATIVE_ADD_CARD_COUNTRY_LABEL, country);
  expect(getReport().values.phone).toEqual({ isoCode: 'US', phoneNumber: '512 555 0123' });
});

// The number 512 is too short for a US phone, so the form is invalid and says so before any input.
// The missing full card number must not count as an error; only its last four digits are shown.
// The stored date 2029-12 is reported as 12/29.
it('edits a saved card without its number, and shows its errors at once', async () => {
  const { getReport } = await renderForm({
    isAddCard: false,
    card: new UserProfileCreditCardUIModel({
      id: 7,
      maskedCreditCard: '411111XXXXXX1234',
      cardHolderName: 'Ana Ruiz',
      expiryDate: '2029-12',
      phone: { country: 'US', number: '512' },
    }),
  });
  screen.getByText('1234');
  screen.getByText(/^Check the number: it doesn't match the country code/);
  expect(screen.queryByText(texts.TRANSACT_REVIEW_VALIDATION_CARD)).toBeNull();
  expect(getReport()).toMatchObject({ isValid: false, values: { id: 7, expiryDate: '12/29' } });
});

// The country's label is still on the screen, but it is no longer a button, and the city can't be
// found as a labelled input.
it('disables the fields while the card is being saved', async () => {
  await renderForm({}, true);
  screen.getByText(texts.NATIVE_ADD_CARD_COUNTRY_LABEL);
  expect(screen.queryAllByRole('button', { name: /Country/ })).toEqual([]);
  expect(screen.queryByLabelText(texts.NATIVE_ADD_CARD_CITY_LABEL)).toBeNull();
});

it('opens a picker once for a double tap', async () => {
  await renderForm();
  // The spy is shared by the whole file, so calls recorded up to here must not count.
  showModal.mockClear();
  const field = screen.getByLabelText(new RegExp(`^${texts.NATIVE_ADD_CARD_COUNTRY_LABEL}[,:]`));
  // Two presses 150 ms apart, told apart by their event timestamps; the second must be ignored.
  [1000, 1150].forEach((timestamp) => fireEvent.press(field, { nativeEvent: { timestamp } }));
  expect(showModal).toHaveBeenCalledTimes(1);
});

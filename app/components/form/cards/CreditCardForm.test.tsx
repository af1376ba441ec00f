import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateForTest';
import { CreditCardForm, type CreditCardFormProps } from './CreditCardForm';

const countryContent = [
  { code: '52', name: 'México', value: 'MX' },
  { code: '1', name: 'Estados Unidos', value: 'US' },
  { code: '34', name: 'España', value: 'ES' },
];

const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('picker');
const dismissModal = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();

jest.useFakeTimers();

beforeEach(() => {
  setClock('2026-12-22');
  TranslateManager.getInstance().setStore({
    getState: () => ({ language: { language: 'es', bundles: {} } }),
  });
});
afterEach(() => setClock());

const show = (props: Partial<CreditCardFormProps> = {}, isSavingCard = false) => {
  const setFormValues = jest.fn();
  const { country, profile, ...state } = makeState();
  const store = createStore(() => ({
    ...state,
    country: { ...country, countryContent },
    profile: { ...profile, isSavingCard },
  }));
  render(
    <Provider store={store}>
      <CreditCardForm isAddCard setFormValues={setFormValues} {...props} />
    </Provider>,
  );
  return { getReport: () => setFormValues.mock.lastCall?.[0] };
};

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

const pick = (label: RegExp, value: string) => {
  fireEvent.press(screen.getByLabelText(label));
  const { onPress } = showModal.mock.lastCall![0].passProps as {
    onPress: (value: string, id: string) => void;
  };
  act(() => onPress(value, 'picker'));
};

it('reports a card as valid once everything is filled in', () => {
  const { getReport } = show();
  expect(getReport()).toMatchObject({ isValid: false, values: { lookupType: 'CREDIT_CARD' } });

  type('NATIVE_PAYMENT_FORM_INPUT_CARD_NUMBER', '4111-1111-1111-1111');
  type('NATIVE_ADD_CARD_FULL_NAME_LABEL', 'Ana Ruiz');
  type('NATIVE_ADD_CARD_EXPIRY_DATE_LABEL', '12/2029');
  type('NATIVE_ADD_CARD_STREET_LABEL', 'Paseo de la Reforma');
  type('NATIVE_ADD_CARD_STREET_NUMBER_LABEL', '222');
  type('NATIVE_ADD_CARD_CITY_LABEL', 'Ciudad de México');
  type('NATIVE_ADD_CARD_ZIP_CODE_LABEL', '06600');
  type('NATIVE_ADD_CARD_EMAIL_LABEL', 'ana@norvane.example');
  pick(/^NATIVE_ADD_CARD_COUNTRY_LABEL/, 'US');
  pick(/^NATIVE_ADD_CARD_STATE_LABEL/, 'TX');
  pick(/^NATIVE_ADD_CARD_COUNTRY_LABEL/, 'MX');
  type('NATIVE_PAYMENT_FORM_INPUT_PHONE_NUMBER', '55 1234 5678');
  expect(getReport().isValid).toBe(false);
  pick(/^NATIVE_ADD_CARD_STATE_LABEL/, 'DIF');

  expect(dismissModal).toHaveBeenCalledWith('picker');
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

it('edits a kept card without its number, and shows at once what is wrong with it', () => {
  const { getReport } = show({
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
  screen.getByText('CONTENT_CONTACT_US_VALIDATION_PHONE_INVALID');
  expect(screen.queryByText(/VALIDATION_CARD/)).toBeNull();
  expect(getReport()).toMatchObject({ isValid: false, values: { id: 7, expiryDate: '12/29' } });
});

it('takes no changes while the card is being saved', () => {
  show({}, true);
  showModal.mockClear();
  fireEvent.press(screen.getByLabelText(/^NATIVE_ADD_CARD_COUNTRY_LABEL/));
  expect(showModal).not.toHaveBeenCalled();
  expect(screen.queryByLabelText('NATIVE_ADD_CARD_CITY_LABEL')).toBeNull();
});

it('opens a picker once for a double tap', () => {
  show();
  showModal.mockClear();
  const field = screen.getByLabelText(/^NATIVE_ADD_CARD_COUNTRY_LABEL/);
  [1000, 1150].forEach((timestamp) => fireEvent.press(field, { nativeEvent: { timestamp } }));
  expect(showModal).toHaveBeenCalledTimes(1);
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { setDateLocale } from '#/config/dates/dateLocale';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import TranslateManager from '#/config/TranslateManager';
import { setClock } from '#/platform/clock';
import { flushPendingEdits } from '#/platform/pending-edits';
import { change, form, getFormValues } from '#/reducers/form';
import { type FormOptions, type InjectedFormProps, withForm } from './engine/withForm';
import {
  renderCheckBox,
  renderFormUIDateInput,
  renderFormUIInputPhone,
  renderFormUIInputText,
  renderProfileInputDate,
} from './renderFields';
import { fieldValidators } from './validation/fieldValidators';

jest.useFakeTimers();

const countries = [
  { code: '52', name: 'México', value: 'MX' },
  { code: '1', name: 'Estados Unidos', value: 'US' },
];

const setLanguage = (language: string) => {
  TranslateManager.getInstance().setStore({
    getState: () => ({ language: { language, bundles: {} } }),
  });
  setDateLocale({ storefront: 'mx', language });
};

beforeEach(() => setLanguage('es'));
afterEach(() => setClock());

const renderForm = (fields: () => ReactElement, options: Partial<FormOptions> = {}) => {
  const store = createStore(combineReducers({ form }));
  const injected: { current?: InjectedFormProps } = {};
  const Page = withForm({ form: 'test' })((props: InjectedFormProps) => {
    injected.current = props;
    return fields();
  });
  const page = render(
    <Provider store={store}>
      <Page {...options} />
    </Provider>,
  );
  return {
    ...page,
    store,
    getValues: () => getFormValues(store.getState(), 'test'),
    getForm: () => injected.current!,
  };
};

const renderNameForm = (onSubmit: () => void) => {
  const form = renderForm(
    () =>
      renderFormUIInputText({
        name: 'firstName',
        label: 'Nombre',
        validate: fieldValidators.firstName,
      }),
    { onSubmit },
  );
  return { ...form, field: screen.getByLabelText('Nombre') };
};

it('stores the entered text after a pause, and at once when the form is submitted', () => {
  const onSubmit = jest.fn();
  const { field, getValues, getForm } = renderNameForm(onSubmit);
  fireEvent.changeText(field, 'A');
  expect(getValues()).toEqual({});
  act(() => jest.advanceTimersByTime(500));
  expect(getValues()).toEqual({ firstName: 'A' });
  expect(getForm().invalid).toBe(true);
  expect(screen.queryByText('TRANSACT_PAX_VALIDATION_FIRST_NAME_MIN_CHARS')).toBeNull();

  act(
    () =>
      void expect(getForm().handleSubmit()).toEqual({
        firstName: 'TRANSACT_PAX_VALIDATION_FIRST_NAME_MIN_CHARS',
      }),
  );
  screen.getByText('TRANSACT_PAX_VALIDATION_FIRST_NAME_MIN_CHARS');
  expect(onSubmit).not.toHaveBeenCalled();

  fireEvent.changeText(field, 'Ana');
  act(() => void expect(getForm().handleSubmit()).toBeUndefined());
  expect(onSubmit.mock.calls[0][0]).toEqual({ firstName: 'Ana' });
  expect(screen.queryByText('TRANSACT_PAX_VALIDATION_FIRST_NAME_MIN_CHARS')).toBeNull();
});

it('removes extra spaces from a stored name, but not from the field while the user types', () => {
  const onSubmit = jest.fn();
  const { field, getForm } = renderNameForm(onSubmit);
  fireEvent.changeText(field, 'Ana  María ');
  // On phones, the field keeps the focus while the user presses a button.
  act(() => void getForm().handleSubmit());
  expect(onSubmit.mock.calls[0]?.[0]).toEqual({ firstName: 'Ana María' });
  expect(field.props.value).toBe('Ana  María ');
});

it('renders only the field that changes', () => {
  const renderCounts = { one: 0, other: 0 };
  const countRenders = (name: keyof typeof renderCounts) => () => {
    renderCounts[name] += 1;
    return <Text>{name}</Text>;
  };
  const countOne = countRenders('one');
  const countOther = countRenders('other');
  renderForm(() => (
    <>
      {renderFormUIInputText({
        name: 'firstName',
        label: 'one',
        renderRightView: countOne,
        onFocus: () => undefined,
      })}
      {renderFormUIInputText({ name: 'lastName', label: 'other', renderRightView: countOther })}
    </>
  ));
  const before = { ...renderCounts };
  fireEvent.changeText(screen.getByLabelText('one'), 'x');
  act(flushPendingEdits);
  expect(renderCounts.one).toBeGreaterThan(before.one);
  expect(renderCounts.other).toBe(before.other);
});

it.each([
  [true, {}],
  [false, { firstName: 'Ana' }],
])(
  'stores the last entered text when the form unmounts, unless the form is removed (destroyOnUnmount: %s)',
  (destroyOnUnmount, expectedValues) => {
    const { getValues, unmount } = renderForm(
      () => renderFormUIInputText({ name: 'firstName', label: 'Nombre' }),
      {
        destroyOnUnmount,
      },
    );
    fireEvent.changeText(screen.getByLabelText('Nombre'), 'Ana');
    unmount();
    expect(getValues()).toEqual(expectedValues);
  },
);

it('shows the initial value until it changes', () => {
  const field = () => renderFormUIInputText({ name: 'firstName', label: 'Nombre' });
  const page = renderForm(field, { initialValues: { firstName: 'Ana' } });
  expect(screen.getByLabelText('Nombre').props.value).toBe('Ana');
  act(() => void page.store.dispatch(change('test', 'firstName', 'Eva')));
  expect(screen.getByLabelText('Nombre').props.value).toBe('Eva');
  expect(page.getForm().dirty).toBe(true);
});

it('reads a corrected date in the order of the language, not of the storefront', () => {
  setLanguage('en');
  const { getValues } = renderForm(() =>
    renderFormUIDateInput({ name: 'dateOfBirth', label: 'Born', storefront: { storefront: 'mx' } }),
  );
  const field = () => screen.getByLabelText('Born');
  fireEvent.changeText(field(), '03/05/1990');
  act(flushPendingEdits);
  expect([field().props.value, getValues().dateOfBirth]).toEqual(['03/05/1990', '1990-03-05']);
  fireEvent.changeText(field(), '03/05/199');
  fireEvent.changeText(field(), '03/05/1991');
  act(flushPendingEdits);
  expect(getValues().dateOfBirth).toBe('1991-03-05');
});

it('shows the country of a phone that is set later, and keeps it when the number changes', () => {
  const { store, getValues } = renderForm(() =>
    renderFormUIInputPhone({
      name: 'phone',
      label: 'Teléfono',
      countryContent: countries,
      storefront: 'mx',
      countryInputInitiallyEmpty: true,
    }),
  );
  expect(screen.queryByText('(+52)')).toBeNull();
  const phone = { isoCode: 'US', phoneNumber: '5125550123' };
  act(() => void store.dispatch(change('test', 'phone', phone)));
  screen.getByText('(+1)');
  fireEvent.changeText(screen.getByLabelText('Teléfono'), '+1 512 555 0124');
  act(flushPendingEdits);
  expect(getValues().phone).toEqual({ isoCode: 'US', phoneNumber: '512 555 0124' });
  fireEvent.changeText(screen.getByLabelText('Teléfono'), '+525512345678');
  act(flushPendingEdits);
  expect(getValues().phone).toEqual({ isoCode: 'MX', phoneNumber: '5512345678' });
});

it.each([
  [
    'stores the shown country for a phone number that was saved without one',
    { phoneNumber: '5512345678' },
    { phoneNumber: '5512345678', isoCode: 'MX' },
  ],
  [
    'does not change a phone number when its country is selected again',
    { phoneNumber: '5512345678', isoCode: 'MX', type: 'mobile' },
    { phoneNumber: '5512345678', isoCode: 'MX', type: 'mobile' },
  ],
])('%s', (_case, phone, expected) => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('picker');
  const { getValues } = renderForm(
    () =>
      renderFormUIInputPhone({
        name: 'phone',
        label: 'Teléfono',
        countryContent: countries,
        storefront: 'mx',
      }),
    { initialValues: { phone } },
  );
  fireEvent.press(screen.getByText('(+52)'));
  const { onPress } = showModal.mock.lastCall![0].passProps as PropsOf<'SELECT_MODAL'>;
  act(() => onPress?.('MX', 'picker'));
  expect(getValues().phone).toEqual(expected);
});

it('removes the spaces from a pasted member number', () => {
  const { getValues } = renderForm(() =>
    renderFormUIInputText({ name: 'frequentFlyerNumber', label: 'Número', maxLength: 9 }),
  );
  fireEvent.changeText(screen.getByLabelText('Número'), '100 200 300');
  act(flushPendingEdits);
  expect(getValues()).toEqual({ frequentFlyerNumber: '100200300' });
});

it('removes the spaces from a passport number and capitalizes it', () => {
  const { getValues } = renderForm(() =>
    renderFormUIInputText({ name: 'passportNumber', label: 'Pasaporte' }),
  );
  fireEvent.changeText(screen.getByLabelText('Pasaporte'), 'g1234 5678');
  act(flushPendingEdits);
  expect(getValues()).toEqual({ passportNumber: 'G12345678' });
});

it.each([
  ['+34 612 345 678', 'ES', '612 345 678'],
  ['0034612345678', 'ES', '612345678'],
  ['(+52) 55 1234 5678', 'MX', '55 1234 5678'],
  // Phones copy numbers from their contacts with invisible characters.
  ['\u202a+34 612 345 678\u202c', 'ES', '612 345 678'],
  ['55 1234 5678', 'MX', '55 1234 5678'],
])(
  'finds the country of the pasted phone number %s, whatever country the field shows',
  (pasted, isoCode, phoneNumber) => {
    const { getValues } = renderForm(() =>
      renderFormUIInputPhone({
        name: 'phone',
        label: 'Teléfono',
        countryContent: [...countries, { code: '34', name: 'España', value: 'ES' }],
        storefront: 'mx',
      }),
    );
    fireEvent.changeText(screen.getByLabelText('Teléfono'), pasted);
    act(flushPendingEdits);
    expect(getValues().phone).toMatchObject({ isoCode, phoneNumber });
  },
);

it('shows no error of an empty phone number after the user has cleared the form', () => {
  const { getForm } = renderForm(() =>
    renderFormUIInputPhone({
      name: 'phone',
      label: 'Teléfono',
      countryContent: countries,
      storefront: 'mx',
      validate: () => 'INIT_REVIEW_VALIDATION_PHONE',
    }),
  );
  fireEvent(screen.getByLabelText('Teléfono'), 'blur');
  screen.getByText('INIT_REVIEW_VALIDATION_PHONE');
  act(() => getForm().initialize({}));
  expect(screen.queryByText('INIT_REVIEW_VALIDATION_PHONE')).toBeNull();
});

it('does not shorten an existing text that is longer than maxLength, even if the user corrects it', () => {
  const address = '1600 Pennsylvania Avenue NW';
  const { getValues } = renderForm(
    () => renderFormUIInputText({ name: 'destinationAddress', label: 'Calle', maxLength: 25 }),
    { initialValues: { destinationAddress: address } },
  );
  const field = screen.getByLabelText('Calle');
  expect(field).toHaveDisplayValue(address);
  fireEvent(field, 'focus');
  fireEvent(field, 'blur');
  expect(getValues()).toEqual({ destinationAddress: address });
  fireEvent.changeText(field, '1700 Pennsylvania Avenue NW');
  act(flushPendingEdits);
  expect(getValues()).toEqual({ destinationAddress: '1700 Pennsylvania Avenue NW' });
});

it('submits with a warning, but not with an error', () => {
  const onSubmit = jest.fn();
  const { getForm, store } = renderForm(
    () => renderProfileInputDate({ name: 'passportExpiry', label: 'Vence' }),
    {
      onSubmit,
      validate: ({ passportExpiry: end }) =>
        ({ passportExpiry: end ? 'soon' : 'missing' }) as never,
      isWarning: (error) => error === 'soon',
    },
  );
  act(() => void getForm().handleSubmit());
  expect(onSubmit).not.toHaveBeenCalled();
  act(() => void store.dispatch(change('test', 'passportExpiry', '2027-01-05')));
  act(() => void getForm().handleSubmit());
  expect(onSubmit).toHaveBeenCalledTimes(1);
  screen.getByText('soon');
});

it('shows no warning about an untouched field when the form is submitted', () => {
  const { getForm } = renderForm(
    () => renderProfileInputDate({ name: 'passportExpiry', label: 'Vence' }),
    { validate: () => ({ passportExpiry: 'unusual' }) as never, isWarning: () => true },
  );
  act(() => expect(getForm().handleSubmit()).toBeUndefined());
  expect(screen.queryByText('unusual')).toBeNull();
});

it('checks a checkbox by default only if it has no value', () => {
  const box = () =>
    renderCheckBox('Acepto', 'consent', {
      checkMetaAndChanged: true,
      disabled: false,
      checked: true,
    });
  expect(renderForm(box).getValues()).toEqual({ consent: true });
  expect(renderForm(box, { initialValues: { consent: true } }).getValues()).toEqual({
    consent: true,
  });
});

it('stores a date from three pickers, and shows a date that the form sets later', () => {
  setClock('2026-12-24T12:00:00');
  const { store, getValues } = renderForm(() =>
    renderProfileInputDate({ name: 'passportExpiry', label: 'Vence' }),
  );
  const selectPart = (part: string, value: string) => {
    fireEvent.press(screen.getByLabelText(new RegExp(`^Vence: NATIVE_A11Y_${part}`)));
    fireEvent.press(screen.getByText(value));
  };
  selectPart('YEAR', '2028');
  selectPart('MONTH', '2');
  selectPart('DAY', '29');
  expect(getValues()).toEqual({ passportExpiry: '2028-02-29' });
  act(() => void store.dispatch(change('test', 'passportExpiry', '2031-03-05')));
  selectPart('DAY', '6');
  expect(getValues()).toEqual({ passportExpiry: '2031-03-06' });
  fireEvent.press(screen.getByLabelText('NATIVE_FORM_CLEAR_FIELD'));
  expect(getValues().passportExpiry ?? '').toBe('');
  screen.getByText('AAAA');
});

it('validates the form of a screen while the store of the covered screen is paused', () => {
  const store = createStore(combineReducers({ form }));
  const pausedStore = { ...store, subscribe: () => () => undefined };
  const validate = ({ firstName }: { firstName?: unknown }) => ({
    firstName: firstName ? undefined : ('NATIVE_FORM_REQUIRED_FIELD' as const),
  });
  const Page = withForm({ validate })(() => null);
  render(
    <>
      <Provider store={pausedStore}>
        <Page form="first" />
      </Provider>
      <Provider store={store}>
        <Page form="second" />
      </Provider>
    </>,
  );
  const getErrors = () => store.getState().form.second?.syncErrors;
  expect(getErrors()).toEqual({ firstName: 'NATIVE_FORM_REQUIRED_FIELD' });
  act(() => void store.dispatch(change('second', 'firstName', 'Ana')));
  expect(getErrors()).toEqual({});
});

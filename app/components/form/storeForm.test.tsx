import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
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

const setLanguage = (language: string) =>
  TranslateManager.getInstance().setStore({
    getState: () => ({ language: { language, bundles: {} } }),
  });

beforeEach(() => setLanguage('es'));
afterEach(() => setClock());

/** Shows fields in a form of a store of their own. */
const show = (fields: () => ReactElement, options: Partial<FormOptions> = {}) => {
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

const showNameForm = (onSubmit: () => void) => {
  const form = show(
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

it('hands on what was typed when the typing rests, and at once when the form is submitted', () => {
  const onSubmit = jest.fn();
  const { field, getValues, getForm } = showNameForm(onSubmit);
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

it('takes a name with spare blanks of a keyboard, and lets one type on behind them', () => {
  const onSubmit = jest.fn();
  const { field, getForm } = showNameForm(onSubmit);
  fireEvent.changeText(field, 'Ana  María ');
  // On phones the field keeps the focus while a button is pressed.
  act(() => void getForm().handleSubmit());
  expect(onSubmit.mock.calls[0]?.[0]).toEqual({ firstName: 'Ana María' });
  expect(field.props.value).toBe('Ana  María ');
});

it('draws only the field that changes', () => {
  const draws = { one: 0, other: 0 };
  const count = (name: keyof typeof draws) => () => {
    draws[name] += 1;
    return <Text>{name}</Text>;
  };
  const countOne = count('one');
  const countOther = count('other');
  show(() => (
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
  const before = { ...draws };
  fireEvent.changeText(screen.getByLabelText('one'), 'x');
  act(flushPendingEdits);
  expect(draws.one).toBeGreaterThan(before.one);
  expect(draws.other).toBe(before.other);
});

it.each([
  [true, {}],
  [false, { firstName: 'Ana' }],
])(
  'loses nothing that was typed when a kept form goes away (dropped: %s)',
  (destroyOnUnmount, left) => {
    const { getValues, unmount } = show(
      () => renderFormUIInputText({ name: 'firstName', label: 'Nombre' }),
      {
        destroyOnUnmount,
      },
    );
    fireEvent.changeText(screen.getByLabelText('Nombre'), 'Ana');
    unmount();
    expect(getValues()).toEqual(left);
  },
);

it('takes new initial values only when it is to follow them', () => {
  const field = () => renderFormUIInputText({ name: 'firstName', label: 'Nombre' });
  const kept = show(field, { initialValues: { firstName: 'Ana' } });
  expect(screen.getByLabelText('Nombre').props.value).toBe('Ana');
  act(() => void kept.store.dispatch(change('test', 'firstName', 'Eva')));
  expect(screen.getByLabelText('Nombre').props.value).toBe('Eva');
  expect(kept.getForm().dirty).toBe(true);
  act(() => kept.getForm().reset());
  expect(kept.getValues()).toEqual({ firstName: 'Ana' });
});

it('keeps the meaning of a date that is corrected in English on the Mexican storefront', () => {
  setLanguage('en');
  const { getValues } = show(() =>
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

it('shows the country of a phone that arrives later, and keeps it when the number is edited', () => {
  const { store, getValues } = show(() =>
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

it('reads a member number that was copied in groups', () => {
  const { getValues } = show(() =>
    renderFormUIInputText({ name: 'frequentFlyerNumber', label: 'Número', maxLength: 9 }),
  );
  fireEvent.changeText(screen.getByLabelText('Número'), '100 200 300');
  act(flushPendingEdits);
  expect(getValues()).toEqual({ frequentFlyerNumber: '100200300' });
});

it('writes the number of a paper as the paper does', () => {
  const { getValues } = show(() =>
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
  // As phones copy it from their contacts.
  ['\u202a+34 612 345 678\u202c', 'ES', '612 345 678'],
  ['55 1234 5678', 'MX', '55 1234 5678'],
])('understands the pasted phone %s, whatever country shows', (pasted, isoCode, phoneNumber) => {
  const { getValues } = show(() =>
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
});

it('cuts nothing of a longer text that is there already, neither as one passes nor as one corrects it', () => {
  const address = '1600 Pennsylvania Avenue NW';
  const { getValues } = show(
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

it('submits with a warning, and not with an error', () => {
  const onSubmit = jest.fn();
  const { getForm, store } = show(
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

it('goes on without a warning about what was left alone', () => {
  const { getForm } = show(
    () => renderProfileInputDate({ name: 'passportExpiry', label: 'Vence' }),
    { validate: () => ({ passportExpiry: 'unusual' }) as never, isWarning: () => true },
  );
  act(() => expect(getForm().handleSubmit()).toBeUndefined());
  expect(screen.queryByText('unusual')).toBeNull();
});

it('ticks a box at first only while it has no value', () => {
  const box = () => renderCheckBox('Acepto', 'consent', true, false, true);
  expect(show(box).getValues()).toEqual({ consent: true });
  expect(show(box, { initialValues: { consent: true } }).getValues()).toEqual({ consent: true });
});

it('puts a date together from three choices and follows the form afterwards', () => {
  setClock('2026-12-24T12:00:00');
  const { store, getValues } = show(() =>
    renderProfileInputDate({ name: 'passportExpiry', label: 'Vence' }),
  );
  const choose = (part: string, value: string) => {
    fireEvent.press(screen.getByLabelText(new RegExp(`^Vence: NATIVE_A11Y_${part}`)));
    fireEvent.press(screen.getByText(value));
  };
  choose('YEAR', '2028');
  choose('MONTH', '2');
  choose('DAY', '29');
  expect(getValues()).toEqual({ passportExpiry: '2028-02-29' });
  act(() => void store.dispatch(change('test', 'passportExpiry', '2031-03-05')));
  choose('DAY', '6');
  expect(getValues()).toEqual({ passportExpiry: '2031-03-06' });
  fireEvent.press(screen.getByLabelText('NATIVE_FORM_CLEAR_FIELD'));
  expect(getValues().passportExpiry ?? '').toBe('');
  screen.getByText('AAAA');
});

it('checks the form of a screen while the one before it is covered and hears nothing', () => {
  const store = createStore(combineReducers({ form }));
  const covered = { ...store, subscribe: () => () => undefined };
  const validate = ({ firstName }: { firstName?: unknown }) => ({
    firstName: firstName ? undefined : ('NATIVE_FORM_REQUIRED_FIELD' as const),
  });
  const Page = withForm({ validate })(() => null);
  render(
    <>
      <Provider store={covered}>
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

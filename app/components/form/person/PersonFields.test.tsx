import { act, fireEvent, screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { NavigationService } from '#/config/NavigationService';
import { change, getFormValues, initialize } from '#/reducers/form';
import say from '#/static/texts/en';

import { withForm } from '../engine/withForm';
import { openForm } from '../openForm';
import { PersonFields } from './PersonFields';

const FIELD = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_';
const names = ['passportIssuer', 'passportNationality', 'passportResidence'] as const;
const Form = withForm({ form: 'test' })(() => <PersonFields names={names} />);

test('nationality and residence follow the issuer and its correction, not what somebody has chosen', async () => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const { store } = await openPage(Form);
  const choose = (label: string, country: string) => {
    fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${label}`) }));
    const { onPress } = showModal.mock.lastCall![0].passProps as {
      onPress: (value: string, componentId: string) => void;
    };
    act(() => onPress(country, ''));
  };
  const getCountries = () => {
    const values = getFormValues(store.getState(), 'test');
    return names.map((name) => values[name]);
  };
  choose(say[`${FIELD}ISSUER`], 'MA');
  expect(getCountries()).toEqual(['MA', 'MA', 'MA']);
  choose(say[`${FIELD}RESIDENCY`], 'US');
  choose(say[`${FIELD}ISSUER`], 'MX');
  expect(getCountries()).toEqual(['MX', 'MX', 'US']);
  // Where somebody lives was known before the form opened, and has not followed.
  const known = { passportIssuer: 'MX', passportNationality: 'MX', passportResidence: 'MX' };
  act(() => void store.dispatch(initialize('test', known)));
  choose(say[`${FIELD}ISSUER`], 'ES');
  expect(getCountries()).toEqual(['ES', 'ES', 'MX']);
  // The device has kept what the form held, and not with what it began.
  act(() => {
    store.dispatch(initialize('test', {}));
    Object.entries(known).forEach(([name, value]) => store.dispatch(change('test', name, value)));
    store.dispatch(openForm('test', known));
  });
  choose(say[`${FIELD}ISSUER`], 'ES');
  expect(getCountries()).toEqual(['ES', 'ES', 'MX']);
});

test.each([
  ['QV', 'numeric'],
  ['DL', 'numeric'],
  ['KE', 'default'],
])('a member number of %s can be typed on the keys for it', async (frequentFlyerProgram, keys) => {
  const Number = withForm({ form: 'test', initialValues: { frequentFlyerProgram } })(() => (
    <PersonFields names={['frequentFlyerNumber']} />
  ));
  await openPage(Number);
  const { keyboardType = 'default' } = screen.getByLabelText(
    say.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FREQUENT_FLYER_NUMBER,
  ).props;
  expect(keyboardType).toBe(keys);
});

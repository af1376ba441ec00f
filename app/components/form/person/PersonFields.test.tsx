/*
 * Renders `PersonFields` in a test form and checks that a picked country changes one field only,
 * and that the keyboard for a member number depends on the program.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { getFormValues } from '#/reducers/form';
import texts from '#/static/texts/en';

import { withForm } from '../engine/withForm';
import { PersonFields } from './PersonFields';

test('selecting the issuing country of a passport does not change the other countries', async () => {
  // Keeps the picker from opening, so that the test can read the props it would get.
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const names = ['passportIssuer', 'passportNationality', 'passportResidence'] as const;
  const initialValues = { passportNationality: 'MX' };
  const { store } = await renderPage(
    withForm({ form: 'test', initialValues })(() => <PersonFields names={names} />),
  );
  const label = texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_PASSPORT_ISSUER;
  fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${label}`) }));
  // Calls the picker's own callback instead of pressing an option in the modal.
  const { onPress } = showModal.mock.lastCall![0].passProps as {
    onPress: (value: string, componentId: string) => void;
  };
  act(() => onPress('ES', ''));
  expect(getFormValues(store.getState(), 'test')).toEqual({
    passportIssuer: 'ES',
    passportNationality: 'MX',
  });
});

// The third program has no known maximum length, so it gets the default keyboard.
test.each([
  ['QV', 'numeric'],
  ['DL', 'numeric'],
  ['KE', 'default'],
])('the keyboard for a member number of %s is %s', async (frequentFlyerProgram, keys) => {
  const Number = withForm({ form: 'test', initialValues: { frequentFlyerProgram } })(() => (
    <PersonFields names={['frequentFlyerNumber']} />
  ));
  await renderPage(Number);
  // An input without the prop counts as having the default keyboard.
  const { keyboardType = 'default' } = screen.getByLabelText(
    texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FREQUENT_FLYER_NUMBER,
  ).props;
  expect(keyboardType).toBe(keys);
});

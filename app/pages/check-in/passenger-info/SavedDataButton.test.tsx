import { fireEvent, screen } from '@testing-library/react-native';

import { withForm } from '#/components/form/engine/withForm';
import { renderPage } from '#/components/page/pageTestUtils';
import { makeState } from '#/reducers/stateFixtures';
import say from '#/static/texts/en';

import { PassengerContext } from './PassengerContext';
import { SavedDataButton } from './SavedDataButton';

const traveler = { firstName: 'Juan', lastName: 'Rivera' };
const Form = withForm()(() => (
  <PassengerContext value={{ lockedFields: [], traveler } as never}>
    <SavedDataButton />
  </PassengerContext>
));

const selectPerson = (name: string) => {
  fireEvent.press(screen.getByText(say.NATIVE_PASSENGER_INFO_USE_DATA));
  fireEvent.press(screen.getByRole('radio', { name }));
  fireEvent.press(screen.getByText(say.NATIVE_OVERLAY_SAVED_PASSENGER_INFO_OK));
};

test('selecting a son after his father of the same name keeps only the contact data of the father', async () => {
  const father = { nickname: 'Papá', email: 'juan@example.com', ktn: '12345678' };
  const son = { nickname: 'Juanito', gender: 'M' };
  const travelers = [father, son].map((person) => ({
    ...traveler,
    ...person,
    displayName: person.nickname,
  }));
  const initialValues = { redressNumber: '1234567' };
  const { store } = await renderPage(
    Form,
    { form: 'info', initialValues },
    makeState({ member: { travelers } }),
  );
  const listValues = () =>
    Object.entries(store.getState().form.info!.values).filter(([, value]) => value);
  selectPerson('Papá');
  expect(listValues()).toHaveLength(3);
  selectPerson('Juanito');
  expect(listValues()).toEqual([
    ['redressNumber', '1234567'],
    ['email', father.email],
    ['gender', 'M'],
  ]);
});

test.each([
  ['the booking if the profile has none', undefined, 'US'],
  ['the profile if it has one', 'ES', 'ES'],
])('the country of residence comes from %s', async (_who, countryOfResidence, expected) => {
  const passports = [{ number: 'G1', nationality: 'MX' }];
  const person = { ...traveler, passports, countryOfResidence, displayName: 'Juanito' };
  const { store } = await renderPage(
    Form,
    { form: 'info', initialValues: { passportResidence: 'US' } },
    makeState({ member: { travelers: [person] } }),
  );
  selectPerson('Juanito');
  expect(store.getState().form.info!.values).toMatchObject({
    passportNationality: 'MX',
    passportResidence: expected,
  });
});

test('members get what they saved on the device before they joined, where their profile has nothing', async () => {
  const { kx } = makeState();
  const passengerDetail = {
    firstName: 'Juan',
    email: 'old@example.com',
    passportNumber: 'G1',
    passportNationality: 'GB',
  };
  const { store } = await renderPage(
    Form,
    { form: 'info', initialValues: { requiredTravelDocument: true } },
    makeState({
      member: { passengerData: { ...traveler, displayName: 'Juan', email: 'new@example.com' } },
      kx: { ...kx, storedForm: { ...kx.storedForm, passengerDetail } },
    }),
  );
  selectPerson('Juan');
  expect(store.getState().form.info!.values).toMatchObject({
    email: 'new@example.com',
    passportNumber: 'G1',
    passportNationality: 'GB',
  });
});

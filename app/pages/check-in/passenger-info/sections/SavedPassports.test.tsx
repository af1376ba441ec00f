import { fireEvent, screen } from '@testing-library/react-native';

import { withForm } from '#/components/form/engine/withForm';
import { renderPage } from '#/components/page/pageTestUtils';
import { makeState } from '#/reducers/stateFixtures';
import say from '#/static/texts/en';

import { PassengerContext } from '../PassengerContext';
import { SectionsContext } from '../SectionsContext';
import { AddPassport, SavedPassports } from './SavedPassports';
import { useSavedPassports } from './useSavedPassports';

const traveler = { firstName: 'Juan', lastName: 'Rivera' };
const Passports = () => {
  const saved = useSavedPassports();
  return (
    <>
      <SavedPassports {...saved} />
      <AddPassport {...saved} />
    </>
  );
};
const Form = withForm()(() => (
  <PassengerContext value={{ traveler } as never}>
    <SectionsContext value={{ setOpenSection: () => undefined } as never}>
      <Passports />
    </SectionsContext>
  </PassengerContext>
));

test('selecting another passport keeps the country of residence', async () => {
  const passports = ['MX', 'ES'].map((country) => ({
    number: `${country}123456`,
    issuingCountry: country,
    nationality: country,
  }));
  const initialValues = {
    passportNumber: 'MX123456',
    passportNationality: 'MX',
    passportResidence: 'MX',
  };
  const { store } = await renderPage(
    Form,
    { form: 'info', initialValues },
    makeState({ member: { travelers: [{ ...traveler, nickname: 'Juan', passports }] } }),
  );
  const getValues = () => store.getState().form.info!.values;
  fireEvent.press(screen.getByText(say.NATIVE_PASSENGER_PASSPORTS_INFO_USE_DATA));
  fireEvent.press(screen.getByRole('radio', { name: /ES123456/ }));
  fireEvent.press(screen.getByText(say.NATIVE_OVERLAY_SAVED_PASSENGER_INFO_OK));
  expect(getValues()).toMatchObject({ passportNationality: 'ES', passportResidence: 'MX' });
  fireEvent.press(screen.getByText(say.NATIVE_CKN_APP_PASSPORT_ADD_OTHER));
  expect(getValues()).toMatchObject({ passportNationality: '', passportResidence: 'MX' });
});

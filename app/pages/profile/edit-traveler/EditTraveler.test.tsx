import { act, fireEvent, screen } from '@testing-library/react-native';

import type { PickerOptions } from '#/components/form/openPicker';
import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { isDirty } from '#/models/forms/formRecord';
import { change } from '#/reducers/form';
import { makeState } from '#/reducers/stateFixtures';
import texts from '#/static/texts/en';
import { savePerson } from '#/store/profile/savePerson';

import TravelerSummary from '../traveler-summary/TravelerSummary';
import { getProfileSectionFormId } from '../shared/profileSections';
import EditTraveler from './EditTraveler';

jest.mock('#/store/profile/savePerson', () => ({
  ...jest.requireActual('#/store/profile/savePerson'),
  savePerson: jest.fn(),
}));

const leo = {
  nickname: 'Leo',
  firstName: 'Leo',
  lastName: 'Rivera',
  gender: 'M',
  dateOfBirth: '2018-05-05',
};
const owner = { nickname: 'Leo' };

test('locks the fields while a section is being saved, and unlocks them if that fails', async () => {
  let respond = (_rejection?: string): void => undefined;
  jest
    .mocked(savePerson)
    .mockReturnValue(() => new Promise((resolve) => (respond = resolve as typeof respond)));
  await renderPage(
    EditTraveler,
    { owner, section: 'personal', title: '' },
    makeState({ member: { travelers: [leo] } }),
  );
  const label = texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FIRSTNAME;
  fireEvent.changeText(screen.getByLabelText(label), 'Leonardo');
  fireEvent(screen.getByLabelText(label), 'blur');
  fireEvent.press(
    screen.getByRole('button', { name: texts.NATIVE_PRO_APP_TRAVELDOCS_CTA_SAVE_INFORMATION }),
  );
  await act(async () => {});
  expect(screen.queryByLabelText(label)).toBeNull();
  screen.getByText('Leonardo');
  // Another device may have corrected the other fields.
  expect(jest.mocked(savePerson).mock.lastCall![0].fields).toEqual(['firstName']);

  await act(async () => respond('500'));
  expect(screen.getByLabelText(label)).toHaveDisplayValue('Leonardo');

  // The server may have saved the value although its response was lost, so it must receive the
  // correction.
  fireEvent.changeText(screen.getByLabelText(label), 'Leo');
  fireEvent(screen.getByLabelText(label), 'blur');
  fireEvent.press(
    screen.getByRole('button', { name: texts.NATIVE_PRO_APP_TRAVELDOCS_CTA_SAVE_INFORMATION }),
  );
  await act(async () => respond());
  expect(jest.mocked(savePerson).mock.lastCall![0].fields).toEqual(['firstName']);
});

test('a save passes on the values of a failed one, even if the form was closed in between', async () => {
  jest.mocked(savePerson).mockReturnValue(() => Promise.resolve('500'));
  const saveName = async (
    firstName: string,
    state = makeState({ member: { travelers: [leo] } }),
  ) => {
    const page = await renderPage(EditTraveler, { owner, section: 'personal', title: '' }, state);
    const label = texts.NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_FIRSTNAME;
    fireEvent.changeText(screen.getByLabelText(label), firstName);
    fireEvent(screen.getByLabelText(label), 'blur');
    fireEvent.press(
      screen.getByRole('button', { name: texts.NATIVE_PRO_APP_TRAVELDOCS_CTA_SAVE_INFORMATION }),
    );
    await act(async () => {});
    page.unmount();
    return page.store.getState();
  };
  await saveName('Leonardo', await saveName('Leon'));
  const { sentValues } = jest.mocked(savePerson).mock.lastCall![0];
  expect(sentValues).toMatchObject([{ firstName: 'Leon' }]);
});

test('keeps the phone number when the user changes only its country', async () => {
  jest.mocked(savePerson).mockReturnValue(() => Promise.resolve(undefined));
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('picker');
  const phone = { country: 'MX', number: '5125550123', type: 'home' };
  await renderPage(
    EditTraveler,
    { owner, section: 'contact', title: '' },
    makeState({ member: { travelers: [{ ...leo, contactDetails: [phone] }] } }),
  );
  fireEvent.press(screen.getByLabelText(new RegExp(`^${texts.NATIVE_COUNTRY_CODE}`)));
  const { passProps } = showModal.mock.lastCall![0];
  act(() => (passProps as { onPress: (value: string) => void }).onPress('US'));
  fireEvent.press(
    screen.getByRole('button', { name: texts.NATIVE_PRO_APP_TRAVELDOCS_CTA_SAVE_INFORMATION }),
  );
  await act(async () => {});
  expect(jest.mocked(savePerson).mock.lastCall![0].values.phone).toMatchObject({
    isoCode: 'US',
    phoneNumber: '5125550123',
  });
});

test('selects the saved relationship in the list, whatever language it was stored in', async () => {
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('picker');
  const emergencyContact = { firstName: 'Eva', lastName: 'Luna', relationship: 'MADRE' };
  await renderPage(
    EditTraveler,
    { owner, section: 'emergencyContact', title: '' },
    makeState({ member: { travelers: [{ ...leo, emergencyContact }] } }),
  );
  fireEvent.press(
    screen.getByLabelText(new RegExp(`^${texts.NATIVE_EMERGENCY_LABEL_RELATIONSHIP}`)),
  );
  const { selected, list } = showModal.mock.lastCall![0].passProps as unknown as PickerOptions;
  expect(list.find(({ value }) => value === selected)?.text).toBe('Mother');
});

test('saves a passport as a whole, but the country of residence only if it has changed', async () => {
  jest.mocked(savePerson).mockReturnValue(() => Promise.resolve(undefined));
  const country = { issuingCountry: 'MX', nationality: 'MX' };
  const passports = [{ ...country, number: 'G1234567', expirationDate: '2040-01-01' }];
  await renderPage(
    EditTraveler,
    { owner, section: 'passport', title: '' },
    makeState({ member: { travelers: [{ ...leo, countryOfResidence: 'MX', passports }] } }),
  );
  fireEvent.press(
    screen.getByRole('button', { name: texts.NATIVE_PRO_APP_TRAVELDOCS_CTA_SAVE_INFORMATION }),
  );
  await act(async () => {});
  const { fields } = jest.mocked(savePerson).mock.lastCall![0];
  expect(fields).toContain('passportExpiry');
  expect(fields).not.toContain('countryOfResidence');
});

test('a slow deletion clears only the form of the deleted passport', async () => {
  let respond = (): void => undefined;
  jest
    .mocked(savePerson)
    .mockReturnValue(() => new Promise((resolve) => (respond = () => resolve(undefined))));
  const passports = [{ number: 'G1234567' }, { number: 'H1234567' }];
  const { store, unmount } = await renderPage(
    EditTraveler,
    { owner, section: 'passport', title: '' },
    makeState({ member: { travelers: [{ ...leo, passports }] } }),
  );
  const deleted = getProfileSectionFormId('passport');
  act(() => void store.dispatch(change(deleted, 'passportExpiry', '2035-01-01')));
  fireEvent.press(screen.getByText(texts.NATIVE_PRO_APP_TRAVELDOCS_DELETE_PASSPORT));
  fireEvent.press(screen.getByText(texts.NATIVE_PRO_APP_TRAVELDOCS_CTA_DELETE));
  unmount();
  const form = getProfileSectionFormId('passport2');
  store.dispatch(change(form, 'passportNumber2', 'K1234567'));
  await act(async () => respond());
  expect(store.getState().form[form]!.values).toEqual({ passportNumber2: 'K1234567' });
  // The second passport is now the first one, and its form starts with the stored values.
  expect(isDirty(store.getState().form[deleted]!)).toBe(false);
});

test('closes the page of a traveler who is no longer in the profile', async () => {
  const dismiss = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
  const props = { componentId: 'leo', owner };
  await renderPage(TravelerSummary, props, makeState({ member: { travelers: [leo] } }));
  expect(dismiss).not.toHaveBeenCalled();
  screen.unmount();
  await renderPage(TravelerSummary, props, makeState({ member: { travelers: [] } }));
  expect(dismiss).toHaveBeenCalledWith('leo');
});

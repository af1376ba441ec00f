import { createFormRecord } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import { setClock } from '#/platform/clock';
import { change } from '#/reducers/form';
import { connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

/**
 * Opens the form of a traveler, usually of the first one. VISADO has only one, whose booking
 * contains neither date of birth nor gender.
 */
const loadForm = async (pnrCode = 'VISADO', isBegun = false, passengerIndex = 0) => {
  const { default: flowObject } = await import('#/flows/checkinFlow');
  const { loadPassengerSelection } = await import('../passengers/loadPassengerSelection');
  const { loadPassengerForm } = await import('./loadPassengerForm');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const pnr = getPNRUIModelByPNRCode(store.getState(), pnrCode);
  const { legCode } = pnr!.getAllLegs()[0]!;
  const step = { flowObject, pnrCode, legCode };
  if (!isBegun) await store.dispatch(loadPassengerSelection(step));
  const passenger = await store.dispatch(loadPassengerForm({ ...step, passengerIndex }));
  if (isFailure(passenger)) throw new Error(String(passenger.incident.code));
  const getValues = () => store.getState().form[passenger.form]!.values;
  const save = async (changes: FormValues) => {
    const { getStepCart, saveStepCart } = await import('#/flows/stepCart');
    const { applyPassengerForm } = await import('./applyPassengerForm');
    const { markPassengerSaved } = await import('./loadPassengerForm');
    const state = store.getState();
    for (const [name, value] of Object.entries(changes)) {
      store.dispatch(change(passenger.form, name, value));
    }
    const values = getValues();
    const countries = state.country.countryContent;
    const cart = applyPassengerForm({
      cart: getStepCart(state, step)!,
      passenger,
      values,
      countries,
    });
    expect(isFailure(await store.dispatch(saveStepCart({ ...step, cart })))).toBe(false);
    store.dispatch(markPassengerSaved(passenger, getValues()));
    return getStepCart(store.getState(), step)!.travelerInfo.toArray();
  };
  return { ...passenger, values: getValues(), save };
};

test('saved values can be corrected, and emptied ones are removed', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  store = await createAppStore({ reset: true });
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'VISADO' }));
  const first = await loadForm();
  expect(first.lockedFields).toEqual([]);
  await first.save({
    gender: 'F',
    dateOfBirth: '1993-07-25',
    ktn: '12345678',
    redressNumber: '1234567',
    frequentFlyerProgram: 'DL',
    frequentFlyerNumber: '9012345678',
    emergencyContactFirstName: 'Eva',
    emergencyContactLastName: 'Luna',
    emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '5512345678' },
    emergencyContactRelationship: 'SISTER',
    destinationAddress: 'Main 1',
    destinationCity: 'Rino',
    destinationState: 'NV',
  });

  const second = await loadForm();
  expect(second.values).toMatchObject({
    requiredDestinationAddress: true,
    destinationCity: 'Rino',
  });
  expect(second.values).toMatchObject({ dateOfBirth: '1993-07-25', ktn: '12345678' });
  expect(second.values).toMatchObject({ emergencyContactLastName: 'Luna' });
  expect(second.lockedFields).toEqual([]);
  await second.save({
    dateOfBirth: '1993-07-26',
    ktn: '',
    redressNumber: '',
    frequentFlyerProgram: null,
    frequentFlyerNumber: '',
    emergencyContactFirstName: '',
    emergencyContactLastName: '',
    emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '' },
  });

  const { values } = await loadForm();
  expect(values).toMatchObject({ gender: 'F', dateOfBirth: '1993-07-26' });
  const emptied = ['ktn', 'redressNumber', 'frequentFlyerNumber', 'emergencyContactLastName'];
  expect(emptied.filter((name) => values[name])).toEqual([]);
});

const passport = {
  passportNumber: 'G1234567',
  passportExpiry: '2035-01-01',
  passportIssuer: 'MX',
  passportNationality: 'MX',
};

test('the saved passport of an infant can be corrected', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  store = await createAppStore({ reset: true });
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'CUATRO' }));
  await (await loadForm('CUATRO', false, 1)).save(passport);
  await (await loadForm('CUATRO', true, 1)).save({ passportNumber: 'G7654321' });
  const { values } = await loadForm('CUATRO', true, 1);
  expect(values).toMatchObject({ ...passport, passportNumber: 'G7654321' });
});

test('values that the first traveler has entered for all apply to the others until they are limited to the first one', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  store = await createAppStore({ reset: true });
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'CUATRO' }));
  const phone = (phoneNumber: string) => ({
    emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber },
  });
  const { save } = await loadForm('CUATRO');
  await save({
    gender: 'F',
    dateOfBirth: '1993-07-25',
    email: 'ana@example.com',
    emergencyContactFirstName: 'Eva',
    emergencyContactLastName: 'Luna',
    ...phone('5512345678'),
    emergencyContactRelationship: 'SISTER',
    destinationAddress: 'Main 1',
    destinationCity: 'Reno',
    destinationState: 'NV',
    emergencyContactForAllPax: true,
    destinationForAllPax: true,
  });
  // Each time, the user begins the check-in again.
  const reopenForm = () => loadForm('CUATRO');
  await (await reopenForm()).save({ ktn: '12345678' });
  const saveAndListValues = async (changes: FormValues) =>
    (await (await reopenForm()).save(changes)).map(({ emergencyContact, destinationAddress }) => [
      emergencyContact.phone?.number,
      destinationAddress.city,
    ]);
  const expected = [525587654321, 'Reno'];
  expect(await saveAndListValues(phone('5587654321'))).toEqual([expected, expected, expected]);
  // Values that apply to the first traveler only are removed from the others.
  const alone = { emergencyContactForAllPax: false, destinationForAllPax: false };
  expect(await saveAndListValues(alone)).toEqual([expected, [], []]);
});

test('a traveler who happens to have the same emergency contact keeps it when the first one changes theirs', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  await airline.restart();
  store = await createAppStore({ reset: true });
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'ABIERT' }));
  const contact = {
    emergencyContactFirstName: 'Eva',
    emergencyContactLastName: 'Luna',
    emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '5512345678' },
    emergencyContactRelationship: 'SISTER',
  };
  await (await loadForm('ABIERT')).save(contact);
  await (await loadForm('ABIERT', true, 1)).save(contact);
  const reopened = await loadForm('ABIERT');
  const travelers = await reopened.save({ emergencyContactFirstName: 'Leo' });
  expect(travelers.map(({ emergencyContact }) => emergencyContact.firstName)).toEqual([
    'Leo',
    'Eva',
  ]);
});

test('corrections in the profile reach a form that the user has begun, and replace no entered values', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { savePerson } = await import('#/store/profile/savePerson');
  const { findTrips } = await import('#/store/trips/tripActions');
  await airline.restart();
  store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'VISADO' }));
  const updateProfile = (values: PersonValues) => {
    const fields = Object.keys(values) as ProfileField[];
    return store.dispatch(savePerson({ owner: 'member', values, fields }));
  };
  const { form } = await loadForm();
  store.dispatch(change(form, 'emergencyContactFirstName', 'Eva'));
  const passport = { passportNumber: 'H7654321', passportExpiry: '2035-01-01' };
  const country = { passportIssuer: 'MX', passportNationality: 'MX' };
  const contact = { emergencyContactLastName: 'Sol', ktn: '87654321' };
  await updateProfile({ ...passport, ...country, ...contact });
  const { values } = await loadForm();
  expect(values).toMatchObject({ ...passport, ...country, ktn: '87654321' });
  expect(values).toMatchObject({
    emergencyContactFirstName: 'Eva',
    emergencyContactLastName: 'Luna',
  });

  // This also works after a restart of the app.
  const { flushPersistedState } = await import('#/store/persistence/storeWriter');
  await flushPersistedState();
  store = await createAppStore();
  const renewed = { passportNumber: 'H8765432', passportExpiry: '2035-02-02' };
  await updateProfile(renewed);
  expect((await loadForm()).values).toMatchObject({ ...renewed, emergencyContactFirstName: 'Eva' });

  store.dispatch(change(form, 'passportNumber', 'H1111111'));
  await updateProfile({ passportNumber: 'H2222222', passportExpiry: '2036-01-01' });
  const expectedValues = { ...renewed, passportNumber: 'H1111111' };
  expect((await loadForm()).values).toMatchObject(expectedValues);
});

test('details that were renewed in the profile after a check-in replace those of the server, and what is entered for the trip stays', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { savePerson } = await import('#/store/profile/savePerson');
  const { findTrips } = await import('#/store/trips/tripActions');
  await airline.restart();
  const signIn = async () => {
    store = await createAppStore({ reset: true });
    await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
    await store.dispatch(findTrips({ lastName: 'Rivera', code: 'VISADO' }));
  };
  const updateProfile = (values: PersonValues) => {
    const fields = Object.keys(values) as ProfileField[];
    return store.dispatch(savePerson({ owner: 'member', values, fields }));
  };
  await signIn();
  await updateProfile({ ...passport, ktn: '12345678' });
  await (await loadForm()).save({ gender: 'F', dateOfBirth: '1993-07-25' });

  const renewed = { ...passport, passportNumber: 'N1234567', passportExpiry: '2036-01-01' };
  await updateProfile({ ...renewed, ktn: '87654321' });
  const reopened = await loadForm();
  expect(reopened.values).toMatchObject({ ...renewed, ktn: '87654321' });

  await reopened.save({ passportNumber: 'E7654321', ktn: '11112222' });
  const entered = { ...renewed, passportNumber: 'E7654321', ktn: '11112222' };
  expect((await loadForm()).values).toMatchObject(entered);

  // Another phone only knows that the passport in the profile expires later.
  await updateProfile({ passportNumber: 'N2345678', passportExpiry: '2037-01-01' });
  await signIn();
  const { values } = await loadForm();
  expect(values).toMatchObject({ passportNumber: 'N2345678', passportExpiry: '2037-01-01' });
  expect(values.ktn).toBe('11112222');

  // Another country's passport renews nothing, even if it expires later.
  await updateProfile({ passportExpiry: '2038-01-01', passportNationality: 'ES' });
  await signIn();
  expect((await loadForm()).values).toMatchObject({ passportNumber: 'E7654321' });
});

test('a passport that was saved to the profile, and then corrected for the trip, stays corrected', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { savePassportToProfile } = await import('./savePassportToProfile');
  await airline.restart();
  store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'VISADO' }));
  const { form, traveler, save } = await loadForm();
  await save(passport);
  const record = { ...createFormRecord(), values: store.getState().form[form]!.values };
  await store.dispatch(savePassportToProfile(traveler, record));
  await save({ passportNumber: 'G7654321' });
  expect((await loadForm()).values.passportNumber).toBe('G7654321');
});

test('an emergency contact that the user has removed is not filled in from the profile again', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { findTrips } = await import('#/store/trips/tripActions');
  await airline.restart();
  store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'BASICO' }));
  const contact = { emergencyContactFirstName: '', emergencyContactLastName: '' };
  const emergencyContactPhoneNumber = { isoCode: 'MX', phoneNumber: '' };
  const first = await loadForm('BASICO');
  expect(first.values.emergencyContactLastName).toBe('Luna');
  await first.save({ ...contact, emergencyContactPhoneNumber });
  for (const ktn of ['12345678', '']) {
    const [ana] = await (await loadForm('BASICO')).save({ ktn });
    expect(ana!.emergencyContact.lastName).toBeFalsy();
  }
});

test('saving a passport keeps the country of residence that was corrected in the profile since the booking', async () => {
  const { BookedTraveler } = await import('#/models/cart/BookedTraveler');
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { savePerson } = await import('#/store/profile/savePerson');
  const { savePassportToProfile } = await import('./savePassportToProfile');
  store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  const values = { countryOfResidence: 'ES' };
  await store.dispatch(savePerson({ owner: 'member', values, fields: ['countryOfResidence'] }));
  const booked = { firstName: 'Ana', lastName: 'Rivera', countryOfResidence: 'MX' };
  const traveler = BookedTraveler.create(booked);
  const country = { passportIssuer: 'MX', passportNationality: 'MX', passportResidence: 'MX' };
  const passport = { ...country, passportNumber: 'N7654321', passportExpiry: '2037-01-01' };
  const getMember = () => store.getState().profile.profileData.userProfile!.passengerData;
  await store.dispatch(
    savePassportToProfile(traveler, { ...createFormRecord(), values: passport }),
  );
  expect(getMember().passports.items.map(({ number }) => number)).toContain('N7654321');
  expect(getMember().countryOfResidence).toBe('ES');
});

test('a traveler with a passport of the country of arrival uses it, and needs no visa', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const { savePerson } = await import('#/store/profile/savePerson');
  const { findTrips } = await import('#/store/trips/tripActions');
  await airline.restart();
  store = await createAppStore({ reset: true });
  await store.dispatch(signInUserProfile(createCredentials('100200302', true)));
  await store.dispatch(findTrips({ lastName: 'Rivera', code: 'VISADO' }));
  // The server already has the Mexican passport.
  const [mexican] = await (await loadForm()).save(passport);
  expect(mexican).toMatchObject({ shouldFillTimaticInfo: true });
  const american = {
    passportNumber2: 'A7654321',
    passportExpiry2: '2035-01-01',
    passportIssuer2: 'US',
    passportNationality2: 'US',
  };
  const fields = [...Object.keys(passport), ...Object.keys(american)] as ProfileField[];
  await store.dispatch(
    savePerson({ owner: 'member', values: { ...passport, ...american }, fields }),
  );
  const { values, save } = await loadForm();
  expect(values).toMatchObject({ passportNumber: 'A7654321', passportResidence: 'MX' });
  const [ana] = await save({});
  expect(ana).toMatchObject({ shouldFillTimaticInfo: false, shouldFillTimaticVisaInfo: false });
});

test('a user who returns to the first page after a long time in manage booking keeps the selected extras', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { getStepCart, saveStepCart } = await import('#/flows/stepCart');
  const { default: flowObject } = await import('#/flows/manageBookingFlow');
  const { ApiService } = await import('#/services/ApiService');
  const { loadPassengerSelection } = await import('../passengers/loadPassengerSelection');
  const { loadPassengerForm } = await import('./loadPassengerForm');
  const { dispatch, getState } = await createAppStore({ reset: true });
  const found = await dispatch(findTrips({ lastName: 'Rivera', code: 'SEMANA' }));
  const legCode = isFailure(found) ? '' : found[0]!.getAllLegs()[0]!.legCode;
  const step = { flowObject, pnrCode: 'SEMANA', legCode };
  await dispatch(loadPassengerSelection(step));
  await dispatch(loadPassengerForm(step));
  const cart = getStepCart(getState(), step)!;
  const offers = (await ApiService.getAncillaries('mx', cart.id!, 'MANAGE', 'es'))
    .getNonBaggageAncillaries()
    .find(({ ancillary }) => ancillary.type === 'CO2')!;
  const cartWithExtra = cart.setTravelerAncillary(0, offers.ancillary, {
    legCode: '',
    quantity: 1,
  });
  await dispatch(saveStepCart({ ...step, cart: cartWithExtra }));
  const due = getStepCart(getState(), step)!.getAmountDue();
  expect(due).toBeGreaterThan(0);
  setClock(new Date(Date.now() + 21 * 60_000));
  await dispatch(loadPassengerForm(step));
  setClock();
  expect(getStepCart(getState(), step)!.getAmountDue()).toBe(due);
});

import { loadPhoneNumberLibrary } from '#/models/cart/transformPhoneData';
import { toPersonValues } from '#/models/person/profileFields';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { ActionTypes, type AppStore, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { DEMO_MEMBERS } from '../../../backend/demo/members';
import type { PersonOwner } from './savePerson';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn(), dismissAllModals: jest.fn() },
}));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let savePerson: typeof import('./savePerson').savePerson;
let signIn: (account: string) => Promise<unknown>;

beforeAll(async () => {
  airline = await connectToAirline();
  await loadPhoneNumberLibrary();
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  ({ savePerson } = await import('./savePerson'));
  store = await createAppStore({ reset: true });
  signIn = (account) => store.dispatch(signInUserProfile(createCredentials(account, true)));
});
beforeEach(() => airline.restart());
afterAll(() => airline.close());

const getProfile = () => store.getState().profile.profileData.userProfile!;
const findPerson = (owner: PersonOwner): UserProfilePassengerUIModel =>
  typeof owner === 'object'
    ? getProfile().travelers.items.find(({ nickname }) => nickname === owner.nickname)!
    : getProfile().passengerData;
const save = (owner: PersonOwner, values: PersonValues) =>
  store.dispatch(savePerson({ owner, values, fields: Object.keys(values) as ProfileField[] }));
const signInOnOtherDevice = async (owner: PersonOwner, member = '100200300') => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { signInUserProfile } = await import('#/store/api/signInActions');
  const otherDevice = await createAppStore({ reset: true });
  await otherDevice.dispatch(signInUserProfile(createCredentials(member, true)));
  return (values: PersonValues) =>
    otherDevice.dispatch(
      savePerson({ owner, values, fields: Object.keys(values) as ProfileField[] }),
    );
};

test.each(DEMO_MEMBERS)(
  'saving an unchanged form changes neither $firstName nor the saved travelers',
  async ({ ffNumber, travelers = [] }) => {
    await signIn(ffNumber);
    const owners = [
      'member' as const,
      ...travelers.map(([nickname]) => ({ nickname: String(nickname) })),
    ];
    for (const owner of owners) {
      const initialPerson = findPerson(owner);
      expect(await save(owner, toPersonValues(initialPerson))).toBeUndefined();
      expect(findPerson(owner)).toEqual(initialPerson);
      expect(findPerson(owner)).not.toBe(initialPerson);
      expect(await save(owner, {})).toBeUndefined();
      expect(findPerson(owner)).toEqual(initialPerson);
    }
  },
);

test('a form saves the fields that it shows, deletes the cleared ones, and keeps all others', async () => {
  await signIn('100200300');
  const { passports, visas, emergencyContact } = findPerson('member');
  expect(await save('member', { ktn: '12345678', passportNationality2: 'ES' })).toBeUndefined();
  expect(findPerson('member')).toMatchObject({
    ktn: '12345678',
    passports,
    visas,
    emergencyContact,
  });
  const secondPassport = {
    passportNumber2: 'H12345678',
    passportExpiry2: '2033-01-31',
    passportIssuer2: 'ES',
    passportNationality2: 'ES',
  };
  expect(await save('member', { ...secondPassport, ktn: '' })).toBeUndefined();
  expect(findPerson('member').ktn).toBe('');
  expect(findPerson('member').passports.items).toMatchObject([
    passports.items[0],
    { number: 'H12345678', primary: false, issueDate: '' },
  ]);
  expect(await save('member', { passportNumber: '' })).toBeUndefined();
  expect(findPerson('member').passports.items).toMatchObject([
    { number: 'H12345678', primary: true },
  ]);
  const noContact = {
    emergencyContactFirstName: '',
    emergencyContactLastName: '',
    emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '' },
  };
  expect(await save('member', noContact)).toBeUndefined();
  const emptyContact = { firstName: '', lastName: '', country: '', relationship: '' };
  expect(findPerson('member').emergencyContact).toMatchObject(emptyContact);
  expect(toPersonValues(findPerson('member')).emergencyContactPhoneNumber).toBeUndefined();
});

test('a member can save after changing the email address that they have signed in with', async () => {
  await signIn('diego.marin@example.com');
  expect(await save('member', { email: 'diego@example.com' })).toBeUndefined();
  expect(await save('member', { ktn: '12345678' })).toBeUndefined();
});

test('a late response for the previous member does not change the profile of the next one', async () => {
  const { isSameMember } = await import('#/store/api/asyncHelpers');
  await signIn('100200302');
  const userProfile = getProfile();
  let respond = () => {};
  const lateResponse = new Promise<object>((resolve) => (respond = () => resolve({ userProfile })));
  const type = ActionTypes.UPDATE_USER_PROFILE_CREDIT_CARD;
  const saving = store.dispatch({ type, getPromise: () => lateResponse, isCurrent: isSameMember });
  await signIn('100200300');
  respond();
  expect(isFailure(await saving)).toBe(true);
  expect(getProfile().passengerData.firstName).toBe('Sofía');
});

test('a change that is saved during a sign-in stays in the profile', async () => {
  await signIn('100200302');
  const respond = airline.delayResponse('sign-in');
  const signingIn = signIn('100200302');
  expect(await save('member', { ktn: '77777777' })).toBeUndefined();
  respond();
  await signingIn;
  expect(findPerson('member').ktn).toBe('77777777');
});

test('the country of residence belongs to the person, and does not change the countries of the visas', async () => {
  await signIn('100200300');
  const home = { countryOfResidence: 'ES', visaResidenceCountry: 'ES' };
  const added = { visaNumber2: 'A1', visaEmisionCountry2: 'GB', visaResidenceCountry2: 'ES' };
  await save('member', { visaNumber2: '' });
  expect(await save('member', { ...home, ...added })).toBeUndefined();
  expect(findPerson('member').countryOfResidence).toBe('ES');
  expect(findPerson('member').visas.items).toMatchObject([
    { destinationCountry: 'US', residenceCountry: 'ES' },
    { destinationCountry: 'GB', residenceCountry: 'ES' },
  ]);
  await save('member', { visaEmisionCountry2: 'CA' });
  expect(findPerson('member').visas.items[1]).toMatchObject({ destinationCountry: 'CA' });
});

test('two saves at the same time do not undo each other', async () => {
  await signIn('100200302');
  const aunt = { nickname: 'Tía' };
  const documents = {
    passportNumber: 'N1',
    passportNumber2: 'N2',
    visaNumber: 'V1',
    visaNumber2: 'V2',
  };
  await save('new', { ...aunt, firstName: 'Rosa', lastName: 'Rivera' });
  await save(aunt, documents);
  await Promise.all([
    save(aunt, { passportPrimary: false, passportPrimary2: true }),
    save(aunt, { visaPrimary: false, visaPrimary2: true }),
  ]);
  expect(findPerson(aunt).passports.items).toMatchObject([{ primary: false }, { primary: true }]);
  expect(findPerson(aunt).visas.items).toMatchObject([{ primary: false }, { primary: true }]);
});

test('a late response does not undo newer changes', async () => {
  const { removeTraveler } = await import('./savePerson');
  await signIn('100200300');
  const respond = airline.delayResponse('traveler');
  const changes = [store.dispatch(removeTraveler('Mateo')), save('member', { ktn: '77777777' })];
  await airline.waitForResponses();
  respond();
  await Promise.all(changes);
  expect(findPerson('member').ktn).toBe('77777777');
  expect(findPerson({ nickname: 'Mateo' })).toBeUndefined();
});

test('a new traveler is added once for each nickname, and a rejection returns its code', async () => {
  await signIn('100200302');
  const values = {
    nickname: 'Tía',
    firstName: 'Rosa',
    lastName: 'Rivera',
    phone: { isoCode: 'MX', phoneNumber: '5512345678' },
  };
  expect(await save('new', values)).toBeUndefined();
  expect(toPersonValues(findPerson({ nickname: 'Tía' }))).toMatchObject(values);
  expect(await save('new', { ...values, firstName: 'Eva' })).toBe('500006');
  expect(await save({ nickname: 'Nadie' }, { firstName: 'Eva' })).toBe('500004');
});

test('never changes or removes a traveler in place of another one with the same nickname', async () => {
  const { removeTraveler } = await import('./savePerson');
  await signIn('100200302');
  await save('new', { firstName: 'Leo', lastName: 'Rivera' });
  await save('new', { firstName: 'Mia', lastName: 'Rivera' });
  const { items } = getProfile().travelers;
  const mia = items.find(({ firstName }) => firstName === 'Mia')!;
  expect(await save(mia, { ktn: '12345678' })).toBe('500007');
  expect(await store.dispatch(removeTraveler(mia.nickname))).toBe(false);
  expect(getProfile().travelers.items).toEqual(items);
});

test('a second attempt after a lost response does not duplicate the traveler or lose their data', async () => {
  await signIn('100200302');
  const aunt = { nickname: 'Tía', firstName: 'Rosa', lastName: 'Rivera' };
  airline.loseResponse('traveler/add');
  expect(await save('new', aunt)).toBeDefined();
  airline.setFault();
  const saveOnOtherDevice = await signInOnOtherDevice(aunt, '100200302');
  await saveOnOtherDevice({ passportNumber: 'N1' });
  expect(await save('new', { ...aunt, ktn: '12345678' })).toBeUndefined();
  expect(airline.getRequestsTo('traveler/add')).toHaveLength(1);
  // The user can correct the name before the second attempt.
  const values = { ...aunt, firstName: 'Rosalía' };
  const fields = ['nickname', 'firstName', 'lastName'] as const;
  const correction = savePerson({ owner: 'new', values, fields, sentValues: [aunt] });
  expect(await store.dispatch(correction)).toBeUndefined();
  const { items } = getProfile().travelers;
  expect(items.filter(({ nickname }) => nickname === 'Tía')).toMatchObject([
    { firstName: 'Rosalía', ktn: '12345678', passports: { items: [{ number: 'N1' }] } },
  ]);
});

test.each([
  ['new', ['', ''], ['N2']],
  ['renewed', ['P1', 'P2'], ['N2', 'P2']],
])(
  'after a lost response, the correction of a %s passport does not add another one',
  async (_which, [passportNumber, passportNumber2], numbers) => {
    await signIn('100200300');
    await save('member', { passportNumber, passportNumber2 });
    const initialPerson = findPerson('member');
    const send = (number: string, sentValues: PersonValues[] = []) =>
      store.dispatch(
        savePerson({
          owner: 'member',
          initialPerson,
          sentValues,
          values: { passportNumber: number, passportExpiry: '2040-01-01' },
          fields: ['passportNumber', 'passportExpiry'],
        }),
      );
    airline.loseResponse('account/edit');
    expect(await send('N1')).toBeDefined();
    airline.setFault();
    expect(await send('N2', [{ passportNumber: 'N1' }])).toBeUndefined();
    const { items } = findPerson('member').passports;
    expect(items.map(({ number }) => number)).toEqual(numbers);
    expect(items[0]!.primary).toBe(true);
  },
);

test.each<[what: string, change: (response: Response) => Promise<Response>]>([
  [
    'lacks the profile',
    async (response) => {
      const { userProfile: _missing, ...rest } = await response.json();
      return respondWith(JSON.stringify(rest));
    },
  ],
  ['is empty', () => respondWith('{"userProfile":null}')],
])('a change is visible even if the response %s', async (_what, change) => {
  await signIn('100200300');
  airline.setFault((request) =>
    request.path.includes('account/edit')
      ? airline.forwardRequest(request).then(change)
      : undefined,
  );
  expect(await save('member', { ktn: '77777777' })).toBeUndefined();
  expect(findPerson('member').ktn).toBe('77777777');
});

test('cleared fields of a saved traveler are deleted at the server, too', async () => {
  await signIn('100200302');
  const values = {
    firstName: 'Olga',
    lastName: 'Rivera',
    email: 'olga@example.com',
    phone: { isoCode: 'MX', phoneNumber: '5512345678' },
    ktn: '12345678',
    frequentFlyerProgram: 'DL',
    frequentFlyerNumber: '9012345678',
    emergencyContactFirstName: 'Eva',
    emergencyContactLastName: 'Rivera',
    emergencyContactCountry: 'MX',
    emergencyContactRelationship: 'MOTHER',
    emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '5587654321' },
  };
  expect(await save('new', { ...values, nickname: 'Prima' })).toBeUndefined();
  expect(toPersonValues(findPerson({ nickname: 'Prima' }))).toMatchObject(values);
  const { firstName, lastName, ...others } = values;
  const emptied = Object.fromEntries(Object.keys(others).map((field) => [field, null]));
  expect(await save({ nickname: 'Prima' }, emptied)).toBeUndefined();
  const savedValues = toPersonValues(findPerson({ nickname: 'Prima' })) as Record<string, unknown>;
  expect(Object.keys(others).filter((field) => savedValues[field])).toEqual([]);
  expect(savedValues).toMatchObject({ firstName, lastName });
});

test.each([
  ['with a new sign-in', true],
  ['with the session only, as no password is stored', false],
])(
  'a save keeps changes that were made on another device meanwhile, %s',
  async (_way, hasPassword) => {
    await signIn('100200300');
    if (!hasPassword) {
      const { setSavedLogInData } = await import('./profileActions');
      store.dispatch(setSavedLogInData({ accountNumber: '', password: '', remember: false }));
    }
    await save('member', { passportNumber: 'N1', passportNumber2: 'N2' });
    const saveOnOtherDevice = await signInOnOtherDevice('member');
    const getNumbers = () => findPerson('member').passports.items.map(({ number }) => number);

    await saveOnOtherDevice({ passportNumber: 'N3' });
    await save('member', { passportNumber2: 'N4' });
    expect(getNumbers()).toEqual(['N3', 'N4']);
    // Both devices correct the same number: the last change counts.
    await saveOnOtherDevice({ passportNumber: 'N5' });
    await save('member', { passportNumber: 'N6' });
    expect(getNumbers()).toEqual(['N6', 'N4']);
    // Both devices remove the same passport: the other passport stays.
    await saveOnOtherDevice({ passportNumber: '' });
    await save('member', { passportNumber: '' });
    expect(getNumbers()).toEqual(['N4']);
    // Both devices add a passport.
    await saveOnOtherDevice({ passportNumber2: 'N7' });
    await save('member', { passportNumber2: 'N8' });
    expect(getNumbers()).toEqual(['N4', 'N8', 'N7']);
    // No number is saved twice.
    await save('member', { passportNumber: 'N7' });
    expect(getNumbers()).toEqual(['N7', 'N8']);
  },
);

test('deleting or changing a passport that another device has removed does not affect the next passport', async () => {
  await signIn('100200300');
  await save('member', { passportNumber: 'N1', passportNumber2: 'N2' });
  const initialPerson = findPerson('member');
  const saveOnOtherDevice = await signInOnOtherDevice('member');
  await saveOnOtherDevice({ passportNumber: '' });
  // This device fetches the profile while the form is open.
  await signIn('100200300');
  const getNumbers = () => findPerson('member').passports.items.map(({ number }) => number);
  for (const [passportNumber, numbers] of [
    ['', ['N2']],
    ['N3', ['N3', 'N2']],
  ] as const) {
    const change = { values: { passportNumber }, fields: ['passportNumber'] } as const;
    await store.dispatch(savePerson({ owner: 'member', initialPerson, ...change }));
    expect(getNumbers()).toEqual(numbers);
  }
});

test('a card that another device has removed disappears when the user tries to change it', async () => {
  await signIn('100200300');
  const { createAppStore } = await import('#/store/createAppStore');
  const otherDevice = await createAppStore({ reset: true });
  const { signInUserProfile } = await import('#/store/api/signInActions');
  await otherDevice.dispatch(signInUserProfile(createCredentials('100200300', true)));
  const { removeUserProfileGiftCard, updateUserProfileGiftCard } =
    await import('#/store/api/memberActions');
  const { changeProfile } = await import('./changeProfile');
  const [card] = getProfile().uatpCreditCards.items;
  const change = (send: typeof removeUserProfileGiftCard | typeof updateUserProfileGiftCard) =>
    changeProfile({ request: ({ storefront, userToken }) => send(storefront, card!, userToken) });

  await otherDevice.dispatch(change(removeUserProfileGiftCard));
  expect(isFailure(await store.dispatch(change(updateUserProfileGiftCard)))).toBe(true);
  expect(getProfile().uatpCreditCards.items).toEqual([]);
});

test('a rejection by the server is a warning with its code, and is not tracked as an error', async () => {
  await signIn('100200300');
  airline.setFault(({ path }) =>
    path.includes('account/edit') ? respondWith('{"code":"25110101"}', 400) : undefined,
  );
  const trackError = jest.spyOn(TrackingActions, 'trackEventAPIError');
  expect(await save('member', { ktn: '12345678' })).toBe('25110101');
  airline.setFault();
  const { warnings } = store.getState().errorHandling;
  expect(warnings).toEqual({ collection: [{ code: '25110101' }] });
  expect(trackError).not.toHaveBeenCalled();
});

test('a change of a saved traveler that the airline rejects with a warning is not counted as done', async () => {
  const { removeTraveler } = await import('./savePerson');
  await signIn('100200300');
  const father = { nickname: 'Papá' };
  const _warnings = { _collection: [{ code: '25530714' }] };
  airline.setFault((request) => {
    if (request.path.includes('traveler/update')) return respondWith(JSON.stringify({ _warnings }));
    if (!request.path.includes('traveler/remove')) return undefined;
    const path = request.path.replace(/traveler.*/, 'my-trips');
    return airline
      .forwardRequest({ ...request, method: 'GET', path, body: undefined })
      .then((response) => response.json())
      .then((profile) => respondWith(JSON.stringify({ ...profile, _warnings })));
  });
  expect(await save(father, { ktn: '12345678' })).toBe('25530714');
  expect(await store.dispatch(removeTraveler('Papá'))).toBe(false);
  airline.setFault();
  expect(store.getState().errorHandling.incident?.code).toBe('25530714');
  expect(findPerson(father)).toBeDefined();
});

const beginBooking = async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { ApiService } = await import('#/services/ApiService');
  const { startBooking } = await import('#/services/api/bookingFixtures');
  const { setBookingCart } = await import('#/store/api/bookingActions');
  const { getTravelerSlots, assignTravelerToSlot } =
    await import('#/store/booking/bookingTravelers');
  store = await createAppStore({ reset: true });
  await signIn('100200300');
  const { cart } = await startBooking(ApiService);
  store.dispatch(setBookingCart(cart));
  return {
    cart,
    getPassenger: (slot: number) => getTravelerSlots(store.getState())[slot]!.selectedPassenger,
    assignSlot: (assignment: Parameters<typeof assignTravelerToSlot>[0]) =>
      store.dispatch(assignTravelerToSlot(assignment)),
  };
};

test('a booking and the profile share the corrections of a traveler, and nothing else', async () => {
  const { setBookingCart } = await import('#/store/api/bookingActions');
  const { refreshProfile } = await import('./renewSession');
  const { getCartWithCurrentTravelers } = await import('#/store/booking/bookingTravelers');
  const { removeTraveler } = await import('./savePerson');
  const { cart, getPassenger, assignSlot } = await beginBooking();
  const father = { nickname: 'Papá' };
  const selectedValues = toPersonValues(findPerson(father));
  const travelers = [{ ...selectedValues, firstName: 'Eva', nickname: '' }, selectedValues];
  store.dispatch(setBookingCart(cart.setTravelers(travelers)));
  const phone = { isoCode: 'MX', phoneNumber: '5533334444' };
  await assignSlot({ slot: 1, traveler: selectedValues });
  expect(getCartWithCurrentTravelers(store.getState())).toBeUndefined();
  await assignSlot({ slot: 1, traveler: { ...selectedValues, phone } });
  const values = { lastName: 'Luna Gil', ktn: '87654321', phone: selectedValues.phone };
  const saveOnOtherDevice = await signInOnOtherDevice(father);
  await saveOnOtherDevice(values);
  await store.dispatch(refreshProfile());
  expect(getPassenger(0)).toMatchObject({ firstName: 'Eva', lastName: 'Luna' });
  expect(getPassenger(1)).toMatchObject({ lastName: 'Luna Gil', ktn: '87654321' });
  expect(getPassenger(1)?.phones.collection).toEqual([phone]);
  const corrected = getCartWithCurrentTravelers(store.getState());
  expect(corrected?.getTravelerInfoByIndex(1)?.lastName).toBe('Luna Gil');
  await saveOnOtherDevice({ redressNumber: '1234567' });

  const email = 'jorge@example.com';
  const traveler = { ...selectedValues, ...values, phone, email };
  await assignSlot({ slot: 1, traveler, isSaved: true });
  const expectedValues = { ...selectedValues, ...values, redressNumber: '1234567', email };
  expect(toPersonValues(findPerson(father))).toEqual(expectedValues);
  expect(getPassenger(1)).toMatchObject({ redressNumber: '1234567', nickname: 'Papá' });
  // A correction for this booking does not add the removed traveler to the profile again.
  await store.dispatch(removeTraveler('Papá'));
  expect(getPassenger(1)).toMatchObject({ lastName: 'Luna Gil', id: null, nickname: null });
});

test('a traveler is not saved under a nickname that another device has given to another person', async () => {
  const { getPassenger, assignSlot } = await beginBooking();
  const aunt = { nickname: 'Tía', firstName: 'Rosa', lastName: 'Rivera' };
  const saveOnOtherDevice = await signInOnOtherDevice('new');
  await saveOnOtherDevice(aunt);
  const traveler = { nickname: 'Tía', firstName: 'Eva', lastName: 'Gil' };
  await assignSlot({ slot: 0, traveler, isSaved: true });
  expect(findPerson(aunt)).toMatchObject(aunt);
  // Otherwise the next correction of Eva would change Rosa.
  expect(getPassenger(0)).toMatchObject({ firstName: 'Eva', nickname: null });
});

test('a form of the booking does not undo corrections that were made in the profile while it was open', async () => {
  const { refreshProfile } = await import('./renewSession');
  const { getTravelersForSlot } = await import('#/store/booking/bookingTravelers');
  const { getPassenger, assignSlot } = await beginBooking();
  const father = { nickname: 'Papá' };
  const { traveler } = getTravelersForSlot(store.getState(), 0)[1]!;
  expect(traveler).toMatchObject(father);
  await assignSlot({ slot: 0, traveler });
  const previousTraveler = getPassenger(0);

  const corrected = { lastName: 'Luna Gil' };
  const saveOnOtherDevice = await signInOnOtherDevice(father);
  await saveOnOtherDevice(corrected);
  await store.dispatch(refreshProfile());
  const enteredValues = { email: 'jorge@example.com' };
  const assignment = {
    slot: 0,
    traveler: { ...traveler, ...enteredValues },
    previousTraveler,
    isSaved: true,
  };
  await assignSlot(assignment);
  expect(getPassenger(0)).toMatchObject({ ...corrected, ...enteredValues });
  expect(findPerson(father)).toMatchObject({ ...corrected, ...enteredValues });
});

test('a failed save is repeated with the next one, and does not undo corrections made meanwhile', async () => {
  const { getTravelersForSlot } = await import('#/store/booking/bookingTravelers');
  const { getPassenger, assignSlot } = await beginBooking();
  const father = { nickname: 'Papá' };
  const { traveler } = getTravelersForSlot(store.getState(), 0)[1]!;
  await assignSlot({ slot: 0, traveler });
  const correct = (values: PersonValues) => {
    const previousTraveler = getPassenger(0);
    const enteredTraveler = { ...previousTraveler, phone: traveler.phone, ...values };
    return assignSlot({ slot: 0, traveler: enteredTraveler, previousTraveler, isSaved: true });
  };
  const email = 'jorge@example.com';
  airline.setFault(({ path }) => (path.includes('traveler') ? respondWith('{}', 500) : undefined));
  await correct({ email });
  airline.setFault();
  expect(findPerson(father).email).not.toBe(email);

  const corrected = { lastName: 'Luna Gil' };
  const saveOnOtherDevice = await signInOnOtherDevice(father);
  await saveOnOtherDevice(corrected);
  await correct({ ktn: '87654321' });
  expect(findPerson(father)).toMatchObject({ ...corrected, email, ktn: '87654321' });
  expect(getPassenger(0)).toMatchObject(corrected);
});

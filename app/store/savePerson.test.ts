import { loadPhoneNumberLibrary } from '#/models/cart/transformPhoneData';
import { toPersonValues } from '#/models/person/profileFields';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';

import { DEMO_MEMBERS } from '../../backend/demo/members';
import { ActionTypes, type AppStore, isFailure } from './asyncActions';
import type { PersonOwner } from './savePerson';
import { TrackingActions } from './tracking/TrackingActions';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn(), dismissAllModals: jest.fn() },
}));
jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let store: AppStore;
let savePerson: typeof import('./savePerson').savePerson;
let signIn: (account: string) => Promise<unknown>;

beforeAll(async () => {
  airline = await connectToAirline();
  await loadPhoneNumberLibrary();
  const { createAppStore } = await import('./createAppStore');
  const { signInUserProfile } = await import('./api/signInActions');
  ({ savePerson } = await import('./savePerson'));
  store = await createAppStore(true);
  signIn = (account) => store.dispatch(signInUserProfile(createCredentials(account, true)));
});
beforeEach(() => airline.renew());
afterAll(() => airline.close());

const getProfile = () => store.getState().profile.profileData.userProfile!;
const find = (owner: PersonOwner): UserProfilePassengerUIModel =>
  typeof owner === 'object'
    ? getProfile().travelers.items.find(({ nickname }) => nickname === owner.nickname)!
    : getProfile().passengerData;
const save = (owner: PersonOwner, values: PersonValues) =>
  store.dispatch(savePerson({ owner, values, shown: Object.keys(values) as ProfileField[] }));
/** What changes the same member's people elsewhere. This phone hears of it when it reads the profile. */
const takeAnotherPhone = async (owner: PersonOwner, member = '100200300') => {
  const { createAppStore } = await import('./createAppStore');
  const { signInUserProfile } = await import('./api/signInActions');
  const other = await createAppStore(true);
  await other.dispatch(signInUserProfile(createCredentials(member, true)));
  return (values: PersonValues) =>
    other.dispatch(savePerson({ owner, values, shown: Object.keys(values) as ProfileField[] }));
};

test.each(DEMO_MEMBERS)(
  'a form in which nothing was changed changes nothing of $firstName and those who travel along',
  async ({ ffNumber, travellers = [] }) => {
    await signIn(ffNumber);
    const owners = [
      'member' as const,
      ...travellers.map(([nickname]) => ({ nickname: String(nickname) })),
    ];
    for (const owner of owners) {
      const before = find(owner);
      expect(await save(owner, toPersonValues(before))).toBeUndefined();
      expect(find(owner)).toEqual(before);
      expect(find(owner)).not.toBe(before);
      expect(await save(owner, {})).toBeUndefined();
      expect(find(owner)).toEqual(before);
    }
  },
);

test('a form changes what it shows, empties what is empty, and leaves all else', async () => {
  await signIn('100200300');
  const { passports, visas, emergencyContact } = find('member');
  expect(await save('member', { ktn: '12345678', passportNationality2: 'ES' })).toBeUndefined();
  expect(find('member')).toMatchObject({ ktn: '12345678', passports, visas, emergencyContact });
  const second = {
    passportNumber2: 'H12345678',
    passportExpiry2: '2033-01-31',
    passportIssuer2: 'ES',
    passportNationality2: 'ES',
  };
  expect(await save('member', { ...second, ktn: '' })).toBeUndefined();
  expect(find('member').ktn).toBe('');
  expect(find('member').passports.items).toMatchObject([
    passports.items[0],
    { number: 'H12345678', primary: false },
  ]);
  expect(await save('member', { passportNumber: '' })).toBeUndefined();
  expect(find('member').passports.items).toMatchObject([{ number: 'H12345678', primary: true }]);
  const noContact = {
    emergencyContactFirstName: '',
    emergencyContactLastName: '',
    emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '' },
  };
  expect(await save('member', noContact)).toBeUndefined();
  const nobody = { firstName: '', lastName: '', country: '', relationship: '' };
  expect(find('member').emergencyContact).toMatchObject(nobody);
  expect(toPersonValues(find('member')).emergencyContactPhoneNumber).toBeUndefined();
});

test('whoever has signed in by an e-mail address that has changed since can save all the same', async () => {
  await signIn('diego.marin@example.com');
  expect(await save('member', { email: 'diego@example.com' })).toBeUndefined();
  expect(await save('member', { ktn: '12345678' })).toBeUndefined();
});

test('an answer for a member who has left is not taken for the next one', async () => {
  const { cancelOnMemberChange } = await import('./api/asyncHelpers');
  await signIn('100200302');
  const userProfile = getProfile();
  let answer = () => {};
  const late = new Promise<object>((resolve) => (answer = () => resolve({ userProfile })));
  const type = ActionTypes.UPDATE_USER_PROFILE_CREDIT_CARD;
  const saving = store.dispatch({ type, getPromise: cancelOnMemberChange(() => late) });
  await signIn('100200300');
  answer();
  expect(isFailure(await saving)).toBe(true);
  expect(getProfile().passengerData.firstName).toBe('Sofía');
});

test('what is saved while the member is being signed in stays in their profile', async () => {
  await signIn('100200302');
  const answer = airline.holdBack('sign-in');
  const signingIn = signIn('100200302');
  expect(await save('member', { ktn: '77777777' })).toBeUndefined();
  answer();
  await signingIn;
  expect(find('member').ktn).toBe('77777777');
});

test('where somebody lives is theirs, and no country for which they have a visa', async () => {
  await signIn('100200300');
  const home = { countryOfResidence: 'ES', visaResidenceCountry: 'ES' };
  const added = { visaNumber2: 'A1', visaEmisionCountry2: 'GB', visaResidenceCountry2: 'ES' };
  await save('member', { visaNumber2: '' });
  expect(await save('member', { ...home, ...added })).toBeUndefined();
  expect(find('member').countryOfResidence).toBe('ES');
  expect(find('member').visas.items).toMatchObject([
    { destinationCountry: 'US', residenceCountry: 'ES' },
    { destinationCountry: 'GB', residenceCountry: 'ES' },
  ]);
  await save('member', { visaEmisionCountry2: 'CA' });
  expect(find('member').visas.items[1]).toMatchObject({ destinationCountry: 'CA' });
});

test('of two saves at once neither takes the other back', async () => {
  await signIn('100200302');
  const aunt = { nickname: 'Tía' };
  const papers = {
    passportNumber: 'N1',
    passportNumber2: 'N2',
    visaNumber: 'V1',
    visaNumber2: 'V2',
  };
  await save('new', { ...aunt, firstName: 'Rosa', lastName: 'Rivera' });
  await save(aunt, papers);
  await Promise.all([
    save(aunt, { passportPrimary: false, passportPrimary2: true }),
    save(aunt, { visaPrimary: false, visaPrimary2: true }),
  ]);
  expect(find(aunt).passports.items).toMatchObject([{ primary: false }, { primary: true }]);
  expect(find(aunt).visas.items).toMatchObject([{ primary: false }, { primary: true }]);
});

test('a change whose answer comes late takes nothing back that was changed since', async () => {
  const { removeTraveler } = await import('./savePerson');
  await signIn('100200300');
  const answer = airline.holdBack('traveler');
  const changes = [store.dispatch(removeTraveler('Mateo')), save('member', { ktn: '77777777' })];
  await airline.whenQuiet();
  answer();
  await Promise.all(changes);
  expect(find('member').ktn).toBe('77777777');
  expect(find({ nickname: 'Mateo' })).toBeUndefined();
});

test('a new traveller joins the profile, once for each nickname; a refusal is answered', async () => {
  await signIn('100200302');
  const values = {
    nickname: 'Tía',
    firstName: 'Rosa',
    lastName: 'Rivera',
    phone: { isoCode: 'MX', phoneNumber: '5512345678' },
  };
  expect(await save('new', values)).toBeUndefined();
  expect(toPersonValues(find({ nickname: 'Tía' }))).toMatchObject(values);
  expect(await save('new', { ...values, firstName: 'Eva' })).toBe('500006');
  expect(await save({ nickname: 'Nadie' }, { firstName: 'Eva' })).toBe('500004');
});

test('a traveller whose answer was lost is there once when somebody tries again, with what was known of them', async () => {
  await signIn('100200302');
  const aunt = { nickname: 'Tía', firstName: 'Rosa', lastName: 'Rivera' };
  airline.loseAnswer('traveler/add');
  expect(await save('new', aunt)).toBeDefined();
  airline.setFault();
  const saveThere = await takeAnotherPhone(aunt, '100200302');
  await saveThere({ passportNumber: 'N1' });
  expect(await save('new', { ...aunt, ktn: '12345678' })).toBeUndefined();
  expect(airline.sentTo('traveler/add')).toHaveLength(1);
  const { items } = getProfile().travelers;
  expect(items.filter(({ nickname }) => nickname === 'Tía')).toMatchObject([
    { ktn: '12345678', passports: { items: [{ number: 'N1' }] } },
  ]);
});

test('a change is to be seen also where the airline does not answer the profile with it', async () => {
  await signIn('100200300');
  const answerBriefly = async (answer: Response) => {
    const { userProfile: _missing, ...rest } = await answer.json();
    return respondWith(JSON.stringify(rest));
  };
  airline.setFault((request) =>
    request.path.includes('account/edit')
      ? airline.carryOut(request).then(answerBriefly)
      : undefined,
  );
  expect(await save('member', { ktn: '77777777' })).toBeUndefined();
  expect(find('member').ktn).toBe('77777777');
});

test('what is emptied of somebody who travels along is gone at the airline too', async () => {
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
  expect(toPersonValues(find({ nickname: 'Prima' }))).toMatchObject(values);
  const { firstName, lastName, ...others } = values;
  const emptied = Object.fromEntries(Object.keys(others).map((field) => [field, null]));
  expect(await save({ nickname: 'Prima' }, emptied)).toBeUndefined();
  const known = toPersonValues(find({ nickname: 'Prima' })) as Record<string, unknown>;
  expect(Object.keys(others).filter((field) => known[field])).toEqual([]);
  expect(known).toMatchObject({ firstName, lastName });
});

test.each([
  ['with a new sign-in', true],
  ['with the session alone, where no password is kept', false],
])('a save keeps what another phone has changed meanwhile, %s', async (_way, hasPassword) => {
  await signIn('100200300');
  if (!hasPassword) {
    const { setSavedLogInData } = await import('./api/profileActions');
    store.dispatch(setSavedLogInData({ accountNumber: '', password: '', remember: false }));
  }
  await save('member', { passportNumber: 'N1', passportNumber2: 'N2' });
  const saveThere = await takeAnotherPhone('member');
  const getNumbers = () => find('member').passports.items.map(({ number }) => number);

  await saveThere({ passportNumber: 'N3' });
  await save('member', { passportNumber2: 'N4' });
  expect(getNumbers()).toEqual(['N3', 'N4']);
  // Both correct the same number: the last one counts.
  await saveThere({ passportNumber: 'N5' });
  await save('member', { passportNumber: 'N6' });
  expect(getNumbers()).toEqual(['N6', 'N4']);
  // Both take away the same passport, and the other one stays.
  await saveThere({ passportNumber: '' });
  await save('member', { passportNumber: '' });
  expect(getNumbers()).toEqual(['N4']);
  // Both add one.
  await saveThere({ passportNumber2: 'N7' });
  await save('member', { passportNumber2: 'N8' });
  expect(getNumbers()).toEqual(['N4', 'N8', 'N7']);
  // No number stands twice.
  await save('member', { passportNumber: 'N7' });
  expect(getNumbers()).toEqual(['N7', 'N8']);
});

test('a passport that is gone by now is not deleted, or changed, in place of the one that has moved up', async () => {
  await signIn('100200300');
  await save('member', { passportNumber: 'N1', passportNumber2: 'N2' });
  const initialPerson = find('member');
  const saveThere = await takeAnotherPhone('member');
  await saveThere({ passportNumber: '' });
  // This phone reads the profile while the form is open.
  await signIn('100200300');
  const getNumbers = () => find('member').passports.items.map(({ number }) => number);
  for (const [passportNumber, numbers] of [
    ['', ['N2']],
    ['N3', ['N3', 'N2']],
  ] as const) {
    const change = { values: { passportNumber }, shown: ['passportNumber'] } as const;
    await store.dispatch(savePerson({ owner: 'member', initialPerson, ...change }));
    expect(getNumbers()).toEqual(numbers);
  }
});

test('a card that another phone has removed is gone once this one has tried to change it', async () => {
  await signIn('100200300');
  const { createAppStore } = await import('./createAppStore');
  const other = await createAppStore(true);
  const { signInUserProfile } = await import('./api/signInActions');
  await other.dispatch(signInUserProfile(createCredentials('100200300', true)));
  const { removeUserProfileGiftCard, updateUserProfileGiftCard } =
    await import('./api/memberActions');
  const { changeProfile } = await import('./changeProfile');
  const [card] = getProfile().uatpCreditCards.items;
  const change = (send: typeof removeUserProfileGiftCard | typeof updateUserProfileGiftCard) =>
    changeProfile({ request: ({ storefront, userToken }) => send(storefront, card!, userToken) });

  await other.dispatch(change(removeUserProfileGiftCard));
  expect(isFailure(await store.dispatch(change(updateUserProfileGiftCard)))).toBe(true);
  expect(getProfile().uatpCreditCards.items).toEqual([]);
});

test('what the airline refuses is a warning with its code, and no error of the app', async () => {
  await signIn('100200300');
  airline.setFault(({ path }) =>
    path.includes('account/edit') ? respondWith('{"code":"25110101"}', 400) : undefined,
  );
  const report = jest.spyOn(TrackingActions, 'trackEventAPIError');
  expect(await save('member', { ktn: '12345678' })).toBe('25110101');
  airline.setFault();
  const { warnings } = store.getState().errorHandling;
  expect(warnings).toEqual({ collection: [{ code: '25110101' }] });
  expect(report).not.toHaveBeenCalled();
});

/** A booking that the member has begun, with a place for somebody from their profile. */
const beginBooking = async () => {
  const { createAppStore } = await import('./createAppStore');
  const { ApiService } = await import('#/services/ApiService');
  const { startBooking } = await import('#/services/api/bookingFixtures');
  const { setBookingCart } = await import('./api/bookingActions');
  const { getTravelerSlots, assignTravelerToSlot } = await import('./bookingTravelers');
  store = await createAppStore(true);
  await signIn('100200300');
  const { cart } = await startBooking(ApiService);
  store.dispatch(setBookingCart(cart));
  return {
    cart,
    getPassenger: (slot: number) => getTravelerSlots(store.getState())[slot]!.selectedPassenger,
    takePlace: (place: Parameters<typeof assignTravelerToSlot>[0]) =>
      store.dispatch(assignTravelerToSlot(place)),
  };
};

test('a booking and the profile take over from each other what was corrected of a companion, and nothing else', async () => {
  const { setBookingCart } = await import('./api/bookingActions');
  const { refreshProfile } = await import('./api/renewSession');
  const { getCartWithCurrentTravelers } = await import('./bookingTravelers');
  const { removeTraveler } = await import('./savePerson');
  const { cart, getPassenger, takePlace } = await beginBooking();
  const father = { nickname: 'Papá' };
  const chosen = toPersonValues(find(father));
  const places = [{ ...chosen, firstName: 'Eva', nickname: '' }, chosen];
  store.dispatch(setBookingCart(cart.setTravelers(places)));
  const phone = { isoCode: 'MX', phoneNumber: '5533334444' };
  await takePlace({ slot: 1, traveler: chosen });
  expect(getCartWithCurrentTravelers(store.getState())).toBeUndefined();
  await takePlace({ slot: 1, traveler: { ...chosen, phone } });
  const values = { lastName: 'Luna Gil', ktn: '87654321', phone: chosen.phone };
  const saveThere = await takeAnotherPhone(father);
  await saveThere(values);
  await store.dispatch(refreshProfile());
  expect(getPassenger(0)).toMatchObject({ firstName: 'Eva', lastName: 'Luna' });
  expect(getPassenger(1)).toMatchObject({ lastName: 'Luna Gil', ktn: '87654321' });
  expect(getPassenger(1)?.phones.collection).toEqual([phone]);
  const corrected = getCartWithCurrentTravelers(store.getState());
  expect(corrected?.getTravelerInfoByIndex(1)?.lastName).toBe('Luna Gil');
  await saveThere({ redressNumber: '1234567' });

  const email = 'jorge@example.com';
  const traveler = { ...chosen, ...values, phone, email };
  await takePlace({ slot: 1, traveler, isSaved: true });
  const learnt = { ...chosen, ...values, redressNumber: '1234567', email };
  expect(toPersonValues(find(father))).toEqual(learnt);
  expect(getPassenger(1)).toMatchObject({ redressNumber: '1234567', nickname: 'Papá' });
  // Whoever mends something of him for the flight does not save him again.
  await store.dispatch(removeTraveler('Papá'));
  expect(getPassenger(1)).toMatchObject({ lastName: 'Luna Gil', id: null, nickname: null });
});

test('whoever gets a name in the booking that another phone has given to somebody else has yet to be saved', async () => {
  const { getPassenger, takePlace } = await beginBooking();
  const aunt = { nickname: 'Tía', firstName: 'Rosa', lastName: 'Rivera' };
  const saveThere = await takeAnotherPhone('new');
  await saveThere(aunt);
  const traveler = { nickname: 'Tía', firstName: 'Eva', lastName: 'Gil' };
  await takePlace({ slot: 0, traveler, isSaved: true });
  expect(find(aunt)).toMatchObject(aunt);
  // Else the next correction of Eva would become one of Rosa.
  expect(getPassenger(0)).toMatchObject({ firstName: 'Eva', nickname: null });
});

test('what is corrected in the profile while a form of the booking is open is taken back by nobody', async () => {
  const { refreshProfile } = await import('./api/renewSession');
  const { getTravelersForSlot } = await import('./bookingTravelers');
  const { getPassenger, takePlace } = await beginBooking();
  const father = { nickname: 'Papá' };
  const { traveler } = getTravelersForSlot(store.getState(), 0)[1]!;
  expect(traveler).toMatchObject(father);
  await takePlace({ slot: 0, traveler });
  const previousTraveler = getPassenger(0);

  const corrected = { lastName: 'Luna Gil' };
  const saveThere = await takeAnotherPhone(father);
  await saveThere(corrected);
  await store.dispatch(refreshProfile());
  const typed = { email: 'jorge@example.com' };
  const answers = { slot: 0, traveler: { ...traveler, ...typed }, previousTraveler, isSaved: true };
  await takePlace(answers);
  expect(getPassenger(0)).toMatchObject({ ...corrected, ...typed });
  expect(find(father)).toMatchObject({ ...corrected, ...typed });
});

test('a booking whose save has failed saves it with the next one, and takes back nothing that was corrected meanwhile', async () => {
  const { getTravelersForSlot } = await import('./bookingTravelers');
  const { getPassenger, takePlace } = await beginBooking();
  const father = { nickname: 'Papá' };
  const { traveler } = getTravelersForSlot(store.getState(), 0)[1]!;
  await takePlace({ slot: 0, traveler });
  const correct = (values: PersonValues) => {
    const previousTraveler = getPassenger(0);
    const answers = { ...previousTraveler, phone: traveler.phone, ...values };
    return takePlace({ slot: 0, traveler: answers, previousTraveler, isSaved: true });
  };
  const email = 'jorge@example.com';
  airline.setFault(({ path }) => (path.includes('traveler') ? respondWith('{}', 500) : undefined));
  await correct({ email });
  airline.setFault();
  expect(find(father).email).not.toBe(email);

  const corrected = { lastName: 'Luna Gil' };
  const saveThere = await takeAnotherPhone(father);
  await saveThere(corrected);
  await correct({ ktn: '87654321' });
  expect(find(father)).toMatchObject({ ...corrected, email, ktn: '87654321' });
  expect(getPassenger(0)).toMatchObject(corrected);
});

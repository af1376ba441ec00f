/*
 * Runs the member endpoints through a test client, from sign-in to the one-time codes of the
 * profile page. Before each test, a new client starts and member 100200300 signs in, which fills
 * the shared `client`, `headers` and `member`. Most tests send their changes with that session
 * through `change` and then check the reply or read the data again. Tests about other members or
 * guests pass their own headers.
 */
import { DEMO_PASSWORD } from '../demo/members';
import { type Client, startClient, createReservationHeader } from '../testClient';
import { REJECTED_DOCUMENT_NUMBER } from './documents';

/**
 * Describes just the parts of the reply that the tests read.
 */
interface Profile {
  userToken: string;
  userProfile: {
    ffNumber: string;
    consents: { _collection: { status: string }[] };
    passengerData: { passports: { _collection: unknown[] } };
    personalCreditCards: { _collection: { id: number; maskedCreditCard: string }[] };
    travelers: { _collection: { nickname: string }[] };
    myTrips: { _collection: { reservationCode: string }[] };
  };
  _warnings: { _collection: { code: string }[] };
}

let client: Client;
let headers: Record<string, string>;
let member: Profile['userProfile'];
/**
 * The demo password is the default, so a test names a password only if it matters.
 */
const body = (riviDidazoNumber: string, password = DEMO_PASSWORD) => ({
  riviDidazoNumber,
  password,
});

beforeEach(async () => {
  // A fixed clock keeps results that depend on the date the same on every run.
  client = await startClient(new Date('2026-12-22T18:00:00Z'));
  const reply = await client.call<Profile>('POST', 'userProfileSignInV2', {
    body: body('100200300'),
  });
  // Signing in again before each test lets a test end this session without disturbing the next
  // one.
  headers = { 'user-token': reply.body.userToken };
  member = reply.body.userProfile;
});
afterEach(() => client.close());

/**
 * Sends the token of member 100200300. For a guest or another member, use `client.call` or
 * `client.send` directly.
 */
const change = (method: 'POST' | 'PUT', name: string, sent: object, query = {}) =>
  client.call<Profile>(method, name, { headers, query, body: sent });

// Number 100200390 comes with the right password and still fails, because failing accounts are
// looked up first. The capitals in the email address check that this lookup ignores case.
test.each([
  ['a wrong password', body('100200300', 'x'), '500010'],
  ['an unknown number', body('1'), '25530702'],
  ['a member while the points program is down', body('100200390'), '500300'],
  ['an email address that is not verified', { email: 'Hugo.Salas@example.com' }, '15330708'],
])('sign-in rejects %s', async (_case, sent, code) => {
  const reply = await client.call('POST', 'userProfileSignInV2', { body: sent });
  expect(reply.body).toMatchObject({ code, actionable: 'FIX' });
});

test('a member whose email address is not verified can sign in by number', async () => {
  // The list of failing accounts holds an email address but not this number, so the lookup finds
  // nothing and sign-in goes on.
  const reply = await client.call('POST', 'userProfileSignInV2', { body: body('100200391') });
  expect(reply.status).toBe(200);
});

test('a new member can sign in by email, accept the terms and recover the password', async () => {
  const person = {
    firstName: 'Eva',
    lastName: 'Sol',
    email: 'eva@example.com',
    dateOfBirth: '1999-01-01',
    password: 'Secreto1',
    confirmPassword: 'Secreto1',
  };
  // The function is called twice with the same data. The second call must fail, because the email
  // address is taken by then.
  const create = () => client.call('POST', 'userProfileCreateAccountV2', { body: person });
  const { accountNumber } = (await create()).body;
  expect((await create()).body).toMatchObject({ isSuccess: false });

  const consents = ['PVCD', 'TNC'].map((code) => ({ code, status: 'Y' }));
  // The address is in capitals here but was registered in small letters, so this also checks that
  // `find` ignores case.
  const signIn = () =>
    client.call<Profile>('POST', 'userProfileSignInV2', {
      body: { email: 'EVA@example.com', password: 'Secreto1' },
    });
  // Takes the token as a parameter, so that the same consents can be sent from the wrong session
  // and from the right one.
  const accept = (token: string) =>
    client.send('PUT', '/api/v1/app/riviDidazo/update-consent', {
      headers: { 'user-token': token, authorization: client.authorization.v2 },
      body: { ffNumber: String(accountNumber), consents },
    });
  // This token belongs to 100200300, but the body names the new account, so the update is refused.
  expect((await accept(headers['user-token']!)).status).toBe(400);
  expect((await accept((await signIn()).body.userToken)).status).toBe(200);
  // Signs in again to read the consents from the stored member. Both were set to 'Y' when the
  // account was created and must still be 'Y' after the update.
  const { body: response } = await signIn();
  expect(response.userProfile.ffNumber).toBe(accountNumber);
  expect(response.userProfile.consents._collection.map(({ status }) => status)).toEqual(['Y', 'Y']);

  const recovery = await client.call('POST', 'userProfilePasswordRecoveryV2', {
    body: { activeCardNumber: accountNumber },
  });
  // 'eva' has three letters: two are shown, and the minimum of three stars follows.
  expect(recovery.body).toMatchObject({ isSuccess: true, maskedEmail: 'ev***@example.com' });
});

test('saves a card only once, and without its number', async () => {
  const creditCard = { ccNumber: '4012888888881881', expiryDate: '2030-01', cardType: 'VISA' };
  const { body: response } = await change('POST', 'userProfileAddCreditCardV2', { creditCard });
  // Searching the whole reply as text finds the number in whatever field it might appear.
  expect(JSON.stringify(response)).not.toContain('4012888888881881');
  // A new card is expected at the end of the list.
  const added = response.userProfile.personalCreditCards._collection.at(-1)!;
  // Twelve of the sixteen digits are replaced, and the last four stay.
  expect(added.maskedCreditCard).toBe('XXXXXXXXXXXX1881');

  const second = await change('POST', 'userProfileAddCreditCardV2', { creditCard });
  expect(second.body).toMatchObject({ code: '500102' });
  // The same number with another expiry date counts as a different card, so this one is accepted.
  const other = { ...creditCard, expiryDate: '2031-01' };
  const both = await change('POST', 'userProfileAddCreditCardV2', { creditCard: other });
  // The last two cards are the ones added above. They share a masked number, so they are removed
  // by id.
  for (const { id } of both.body.userProfile.personalCreditCards._collection.slice(-2)) {
    await change('PUT', 'userProfileRemoveCreditCardV2', {}, { cardID: id });
  }
  // This card is already gone, so the call also shows that removing it again does no harm. The two
  // cards left are those the member had before the test.
  const remaining = await change('PUT', 'userProfileRemoveCreditCardV2', {}, { cardID: added.id });
  expect(remaining.body.userProfile.personalCreditCards._collection).toHaveLength(2);
});

test('a missing list of documents deletes them only after a deletion', async () => {
  const passports = async (sent: object) => {
    const { body: response } = await change('POST', 'userProfileEditAccountV2', sent);
    return response.userProfile.passengerData.passports._collection.length;
  };
  // Both calls send null for the passports, so only the action differs. An update leaves the two
  // passports in place, and `deletePassport` empties the list.
  expect(await passports({ action: 'updateVisa', passports: null })).toBe(2);
  expect(await passports({ action: 'deletePassport', passports: null })).toBe(0);
});

test('a rejected document causes a warning, and changes nothing', async () => {
  const sent = {
    action: 'createPassport',
    passports: { _collection: [{ number: REJECTED_DOCUMENT_NUMBER }] },
  };
  const { status, body: response } = await change('POST', 'userProfileEditAccountV2', sent);
  // A rejected document is reported as a warning inside a normal reply, so the status stays 200.
  expect(status).toBe(200);
  // The rejected passport is the first in the list, so the first of the two codes for
  // `createPassport` is expected.
  expect(response._warnings._collection[0]!.code).toBe('25530713');
  // `member` holds the profile from before the change.
  expect(response.userProfile.passengerData.passports).toEqual(member.passengerData.passports);
});

test('a trip can be added to a profile only with its last name, and can be removed', async () => {
  const codes = ({ userProfile }: Profile) =>
    userProfile.myTrips._collection.map(({ reservationCode }) => reservationCode);
  // The trip exists, as the next call shows, so the 404 is due to the last name.
  const wrong = await change('POST', 'addTripInProfileV2', { pnr: 'ABIERT', lastName: 'Nadie' });
  expect(wrong.status).toBe(404);
  const added = await change('POST', 'addTripInProfileV2', { pnr: 'ABIERT', lastName: 'Rivera' });
  expect(codes(added.body)).toEqual(['ABIERT', 'TITANI']);
  // Removing a trip takes only its code, without the last name.
  expect(codes((await change('POST', 'deleteTripV2', { pnr: 'ABIERT' })).body)).toEqual(['TITANI']);
});

test('a member number can be added only to the ticket of that member', async () => {
  const associate = (frequentFlyerNumber: string) =>
    client.send('PUT', '/api/v1/app/ffn-association', {
      headers: { ...headers, authorization: client.authorization.v2 },
      body: { data: { pnr: 'BASICO', lastName: 'Rivera', frequentFlyerNumber } },
    });
  // The signed-in member's own number is refused, because no traveler on this trip has that
  // member's name.
  expect((await associate('100200300')).status).toBe(409);
  // The number belongs to a traveler but not to the signed-in member. That is enough for the
  // ticket.
  expect((await associate('100200302')).body).toMatchObject({ messageType: 'RESPONSE_MESSAGE' });
  const ticket = { frequentFlyerNumber: '100200302', benefit: { _collection: [{ code: 'GOLD' }] } };
  // Reads the reservation again to show that the number and its benefit were stored on the
  // traveler.
  expect(
    (await client.call('GET', 'pnr', { headers: createReservationHeader('Rivera', 'BASICO') }))
      .body,
  ).toMatchObject({
    _collection: [{ carts: { _collection: [{ travelerInfo: { _collection: [ticket] } }] } }],
  });
});

test('a profile cannot be read without its session token', async () => {
  // An unknown token must lead to an error. The member must not be treated as a guest.
  const reply = await client.call('GET', 'myTripsListV2', { headers: { 'user-token': 'x' } });
  expect(reply).toMatchObject({ status: 401, body: { code: '27531301' } });
});

// The first case fails because the address is taken, again with different capitals. The others
// fail in `checkPerson`: a record as text, a bare array as a list, and a record inside a list
// item.
test.each([
  ['the e-mail address of another member', { email: 'Ana.Rivera@example.com' }, '500003'],
  ['a record in place of a name', { firstName: { $: 1 } }, 'FIELD_INVALID'],
  ['a list in place of passports', { passports: ['G1'] }, 'FIELD_INVALID'],
  [
    'a passport with a record as its number',
    { passports: { _collection: [{ number: {} }] } },
    'FIELD_INVALID',
  ],
])('a member cannot save %s', async (_what, sent, code) => {
  expect((await change('POST', 'userProfileEditAccountV2', sent)).body).toMatchObject({ code });
});

test('signing out ends only the alerts about the member’s trips on this phone', async () => {
  const phone = { deviceToken: 'phone' };
  // This member is used because ABIERT is among their trips and PARADA is not, so one alert must
  // go and the other must stay.
  const { body: response } = await client.call<Profile>('POST', 'userProfileSignInV2', {
    body: body('100200302'),
  });
  const BAGS = '/api/v1/app/bagnotifyadd';
  const options = { headers: { authorization: client.authorization.v2 } };
  for (const pnr of ['ABIERT', 'PARADA']) {
    const flightData = { pnr };
    // Both kinds of alert are set up for both trips, since signing out must end flight alerts and
    // bag alerts alike.
    await client.call('POST', 'addFlights', { headers: phone, body: { flightData } }, 'v1');
    await client.send('POST', `${BAGS}/add`, {
      ...options,
      body: { flightData, deviceData: phone },
    });
  }
  const { userToken } = response;
  // The device header matters here: without it, `signOut` ends the session but leaves the alerts
  // alone.
  await client.call('POST', 'userProfileSignOutV2', { headers: phone, body: { userToken } });
  const remaining = await client.call<object[]>('GET', 'listFlights', { headers: phone }, 'v1');
  expect(remaining.body).toMatchObject([{ flightData: { pnr: 'PARADA' } }]);
  // Bag alerts are read by trip and device, so each trip needs its own request.
  const bagStatuses = ['ABIERT', 'PARADA'].map(async (pnr) => {
    const path = `${BAGS}/statusBagNotify/${pnr}/phone/MEX/CUN/1`;
    return (await client.send<{ data: object }>('GET', path, options)).body.data;
  });
  expect(await Promise.all(bagStatuses)).toEqual([
    { statusBags: 'NOT_ACTIVE' },
    { statusBags: 'ACTIVE' },
  ]);
});

test('a code for the profile page is not valid after the session that requested it has ended', async () => {
  const { code } = (await change('POST', 'userProfileSiteCodeV2', {})).body as { code?: string };
  // Ends the session between requesting the code and using it. The code itself has not been used,
  // so the 403 comes from the ended session.
  await change('POST', 'userProfileSignOutV2', { userToken: headers['user-token'] });
  const opened = await client.send('GET', `/j_spring_security_check?j_ssotoken=${code}`);
  expect(opened.status).toBe(403);
});

test('a code opens the profile page only once, and only the member can request it', async () => {
  const { code } = (await change('POST', 'userProfileSiteCodeV2', {})).body as { code?: string };
  const open = () => client.send<string>('GET', `/j_spring_security_check?j_ssotoken=${code}`);
  // The first visit returns the form and uses up the code, so the second one gets 403.
  const form = (await open()).body;
  expect(form).toContain('Sofía Luna');
  expect((await open()).status).toBe(403);

  // The form carries its own token for saving. If the pattern finds none, `j_ssotoken` is
  // undefined.
  const [, j_ssotoken] = /name="j_ssotoken" value="([^"]+)"/.exec(form) ?? [];
  const person = {
    firstName: 'Sofía',
    lastName: 'Luna',
    email: 'sofia@example.com',
    dateOfBirth: '1986-04-12',
    countryOfResidence: 'ES',
  };
  const password = 'Nueva2027';
  const body = { ...person, password, confirmPassword: password, j_ssotoken };
  // Saving works once per form, so sending the same data again is refused.
  const save = () => client.send('POST', '/j_spring_security_check', { body });
  expect((await save()).status).toBe(200);
  expect((await save()).status).toBe(403);
  // Changing the password ends the member's sessions, so the token from `beforeEach` no longer
  // works.
  expect((await change('POST', 'userProfileSiteCodeV2', {})).status).toBe(401);
  const newCredentials = { email: person.email, password };
  const signedIn = await client.call<Profile>('POST', 'userProfileSignInV2', {
    body: newCredentials,
  });
  // The new email address and password lead to the same member number, so the account was changed
  // and not created anew.
  expect(signedIn.body.userProfile.ffNumber).toBe('100200300');
  // No headers are sent here, so this is a guest, who cannot get a code.
  expect((await client.call('POST', 'userProfileSiteCodeV2', { body: {} })).status).toBe(401);
});

/*
 * Serves the requests about a member's account, from sign-up and sign-in to consents, the profile
 * and adding a member number to a trip. The list at the end ties the handlers to their paths. A
 * handler gets the request and the shared `AirlineState`, finds the member by account name or
 * session token, and changes the stored member or trip in place. Refusals take two forms: most
 * handlers throw an `ApiError`, while sign-up and password recovery can also answer with
 * `isSuccess: false`. Sessions link the calls: sign-in creates the token that consents, site codes
 * and the trip list require.
 */
import { randomUUID } from 'node:crypto';
import { appText } from '../content/bundles';
import { type Language, type LocalizedText, toLanguage } from '../content/language';
import { removeMemberSubscriptions } from '../externalServices/notifications';
import { json, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { getOwnValue, isRecord, toRecord, toText, omit, type JsonRecord } from '../jsonRecords';
import { getDatePart } from '../network/clock';
import { addMember } from '../trips/addMember';
import { isSameName } from '../trips/ticketName';
import { waitForPendingOrder } from '../trips/tripMutex';
import type { AirlineState } from '../airlineState';
import { findPasswordProblem, findPersonProblem } from './accountRules';
import { checkPerson } from './checkPerson';
import { hashPassword, verifyPassword } from './memberRepository';
import { profileResponse, profileRecord } from './profileRecord';
import type { Member } from './types';

/**
 * `verifyEmail` shares this prefix but is registered by hand, because its entry has no name.
 */
const PROFILE = '/api/v2/app/profile';

/**
 * The slash before `path` is added here, so pass the path without one.
 */
export const createProfileEndpoint = (
  method: Endpoint['method'],
  name: string,
  path: string,
  handler: Endpoint['handler'],
): Endpoint => ({ method, name, path: `${PROFILE}/${path}`, access: 'token', handler });

/**
 * A missing body, a list or plain text becomes an empty record. Handlers can therefore destructure
 * it at once, and `toText` turns the absent fields into ''.
 */
export const getRequestBody = ({ body }: ApiRequest): JsonRecord => toRecord(body);

/**
 * With `||`, an empty `lang` header also falls back to `accept-language`.
 */
const getHeaderLanguage = ({ headers }: ApiRequest): Language =>
  toLanguage(headers.lang || headers['accept-language']);

/**
 * Sign-in looks up the entered account here in lower case and without leading zeros, so a key in
 * another form would not be found.
 */
export const FAILING_ACCOUNTS: Record<string, { code: string; msg: LocalizedText }> = {
  100200390: {
    code: '500300',
    msg: {
      es: 'El programa de puntos no responde. Inténtalo más tarde.',
      en: 'The points program does not answer. Try again later.',
    },
  },
  // This member can sign in by number.
  'hugo.salas@example.com': {
    code: '15330708',
    msg: {
      es: 'Confirma tu correo antes de iniciar sesión.',
      en: 'Confirm your email before you sign in.',
    },
  },
  100200392: {
    code: '15340701',
    msg: {
      es: 'Tu cuenta está en revisión. Llama a Norvane Rewards.',
      en: 'Your account is under review. Call Norvane Rewards.',
    },
  },
};

/**
 * The order of the checks decides the error. A listed failing account gets its own code even with
 * a wrong password, then comes the unknown account, then the password.
 */
function signIn(request: ApiRequest, { members, ...state }: AirlineState) {
  const body = getRequestBody(request);
  // If both are sent, the number wins. `toText` also accepts a number that arrives as a JSON
  // number.
  const account = toText(body.riviDidazoNumber) || toText(body.email);
  // '0100200390' becomes '100200390', which is a key of `FAILING_ACCOUNTS`. The member lookup
  // below takes the unchanged `account`, because `find` ignores zeros and case itself.
  const name = account.toLowerCase().replace(/^0+/, '');
  const failure = getOwnValue(FAILING_ACCOUNTS, name);
  if (failure)
    throw new ApiError(403, failure.code, failure.msg[getHeaderLanguage(request)], 'FIX');
  const member = members.find(account);
  if (!member) throw new ApiError(404, '25530702', 'No member has this number or email.', 'FIX');
  if (!verifyPassword(toText(body.password), member.passwordHash)) {
    throw new ApiError(401, '500010', 'The password is wrong.', 'FIX');
  }
  // `profileResponse` needs the whole state, so `members` is put back. The token comes after the
  // spread, so no field of the profile response can replace it.
  return json({
    ...profileResponse(member, { ...state, members }),
    userToken: members.signIn(member),
  });
}

/**
 * An unknown or expired token gets the same answer as a valid one, so signing out twice is not an
 * error.
 */
function signOut(request: ApiRequest, state: AirlineState) {
  const { members, trips } = state;
  const token = toText(getRequestBody(request).userToken);
  // Look up the member before `signOut` below: once the session is deleted, the token leads to
  // nobody and the trips cannot be found.
  const member = members.findByToken(token);
  const device = request.headers.devicetoken;
  if (member && device) {
    // Passing just the codes of this member's trips keeps the alerts that the phone has for other
    // trips.
    const codes = trips.getMemberTrips(member.ffNumber).map(({ code }) => code);
    removeMemberSubscriptions(device, codes, state);
  }
  members.signOut(token);
  return json({ _meta: { class: 'UserProfileSignOutResponse' } });
}

/**
 * Builds the member but does not store it. Both counters advance with each call, so call this
 * after the checks have passed. The plain password is left out of the fields, and only its hash is
 * kept.
 */
function newMember(fields: JsonRecord, consent: 'Y' | 'N', { members }: AirlineState): Member {
  const { password, phone } = fields;
  // The form sends the phone as `isoCode` and `phoneNumber`. It is stored as a contact of type
  // 'mobile' with `country` and `number`, and without a phone the list is empty.
  const contact = toRecord(phone);
  return {
    ffNumber: members.nextNumber(),
    passwordHash: hashPassword(toText(password)),
    emailVerified: false,
    consents: { PVCD: consent, TNC: consent },
    tier: 'Clásico',
    balance: 0,
    qualificablePoints: 0,
    cobrandCards: [],
    vouchers: 0,
    person: {
      id: members.nextId(),
      fields: {
        ...omit(fields, '_meta', 'password', 'confirmPassword', 'phone'),
        contactDetails: {
          _collection: phone
            ? [{ country: contact.isoCode, number: contact.phoneNumber, type: 'mobile' }]
            : [],
        },
      },
      passports: [],
      visas: [],
    },
    travellers: [],
    cards: [],
    giftCards: [],
  };
}

/**
 * `confirmPassword` is not listed, because `findPasswordProblem` reports it if it differs from the
 * password.
 */
const REQUIRED = ['firstName', 'lastName', 'email', 'dateOfBirth', 'password'];

/** The web site's sign-up page uses this, too. It does not ask for consent. */
export function createMember(
  fields: JsonRecord,
  { language, consent }: { language: Language; consent: 'Y' | 'N' },
  state: AirlineState,
) {
  // These failures are returned, not thrown, so the caller decides how to show them.
  const createFailure = (errorCode: string, description: string) => ({
    isSuccess: false,
    errorCode,
    description,
    errorDescription: description,
    addedToCampaign: false,
  });
  // This throws an `ApiError` for fields of the wrong type, so such input does not end as an
  // `isSuccess: false` answer.
  checkPerson(fields);
  if (REQUIRED.some((field) => !toText(fields[field]))) {
    const missing = {
      es: 'Faltan datos. Completa el formulario.',
      en: 'Something is missing. Complete the form.',
    };
    return createFailure('500001', missing[language]);
  }
  // `toISOString` gives the time in UTC, so the day changes at midnight UTC.
  const today = getDatePart(state.now().toISOString());
  // The password is checked only if the personal data has no problem, so one message is returned
  // at a time.
  const problem = findPersonProblem(fields, today) ?? findPasswordProblem(fields);
  if (problem) return createFailure('500002', appText(problem, language));
  // The format check above guarantees an '@', so `find` compares email addresses here, not member
  // numbers. Case is ignored.
  if (state.members.find(toText(fields.email))) {
    const taken = {
      es: 'Este correo ya tiene una cuenta. Cada persona necesita el suyo.',
      en: 'This email already has an account. Each member needs their own.',
    };
    return createFailure('500003', taken[language]);
  }
  const { ffNumber } = state.members.add(newMember(fields, consent, state));
  return { isSuccess: true, accountNumber: ffNumber, addedToCampaign: true };
}

function maskEmail(email: string): string {
  const [name = '', host = ''] = email.split('@');
  return `${name.slice(0, 2)}${'*'.repeat(Math.max(3, name.length - 2))}@${host}`;
}

/**
 * The account may be a number or an email address, as in `find`. An unknown one is an ordinary
 * answer, not an `ApiError` as at sign-in.
 */
function recoverPassword(request: ApiRequest, { members }: AirlineState) {
  const member = members.find(toText(getRequestBody(request).activeCardNumber));
  const unknown = { es: 'No encontramos esa cuenta.', en: "We can't find that account." };
  return json(
    member
      ? { isSuccess: true, maskedEmail: maskEmail(toText(member.person.fields.email)) }
      : { isSuccess: false, errorDescription: unknown[getHeaderLanguage(request)] },
  );
}

/**
 * For this member, `verifyEmail` answers as if the account were unknown.
 */
const UNREACHABLE_MEMBER = '100200391';

/** No email is sent. The address counts as verified at once. */
function verifyEmail(request: ApiRequest, { members }: AirlineState) {
  const { activeCardNo, emailAddress } = getRequestBody(request);
  const member = members.find(toText(activeCardNo));
  // `find` returns the stored object itself, so `===` tells whether both entries lead to the same
  // member.
  const isMemberEmail = member && member === members.find(toText(emailAddress));
  if (!isMemberEmail || member.ffNumber === UNREACHABLE_MEMBER) {
    throw new ApiError(404, '25530704', 'No mail could be sent to this member.', 'FIX');
  }
  member.emailVerified = true;
  return json({ code: 200 });
}

function updateConsents(request: ApiRequest, { members }: AirlineState) {
  const { ffNumber, consents } = getRequestBody(request);
  // Throws without a valid session, before the body is judged.
  const member = members.requireSignedIn(request);
  if (members.find(toText(ffNumber)) !== member || !Array.isArray(consents)) {
    return json({ updateConsentWSCommand: { success: false } }, 400);
  }
  // Entries that are not records and unknown codes are skipped. A status other than 'Y' counts as
  // 'N', and a consent that is not sent keeps its value.
  for (const consent of consents.filter(isRecord)) {
    if (consent.code === 'PVCD' || consent.code === 'TNC') {
      member.consents[consent.code] = consent.status === 'Y' ? 'Y' : 'N';
    }
  }
  return json({ updateConsentWSCommand: { success: true } });
}

/**
 * Adds a member's number to a trip. The names must match. Waits for pending orders, so that it does
 * not change their price.
 */
async function addNumberToTrip(request: ApiRequest, { members, trips }: AirlineState) {
  const { pnr, lastName, frequentFlyerNumber } = toRecord(getRequestBody(request).data);
  // A guest without a token gets `undefined` and may go on. An expired token throws here, before
  // the trip is changed.
  const signedInMember = members.findSignedIn(request);
  const trip = trips.requireTrip(toText(pnr), toText(lastName));
  const member = members.find(toText(frequentFlyerNumber));
  const memberFields = member?.person.fields ?? {};
  const namesakes = trip.travellers.filter(
    (passenger) =>
      isSameName(passenger.lastName, toText(memberFields.lastName)) &&
      isSameName(passenger.firstName, toText(memberFields.firstName)),
  );
  // A father and his son can have the same name.
  const traveler =
    namesakes.find(({ details }) => details.dateOfBirth === memberFields.dateOfBirth) ??
    namesakes[0];
  // An unknown number and a number whose names match no traveler get the same error.
  if (!member || !traveler) {
    const msg = 'This number belongs to none of the travelers.';
    throw new ApiError(409, '22111304', msg, 'FIX');
  }
  await waitForPendingOrder(trip);
  addMember(trip, traveler, member);
  // The number goes on the ticket whoever sends it, but the trip's `members` gets it only if that
  // member is signed in.
  if (signedInMember === member) trip.members.add(member.ffNumber);
  return json({ messageType: 'RESPONSE_MESSAGE', data: { pnr: trip.code } });
}

export const accountEndpoints: Endpoint[] = [
  createProfileEndpoint('POST', 'userProfileSignInV2', 'sign-in', signIn),
  createProfileEndpoint('POST', 'userProfileSignOutV2', 'sign-out', signOut),
  createProfileEndpoint(
    'POST',
    'userProfileSiteCodeV2',
    'site-code',
    (request, { members, siteCodes }) => {
      // Besides refusing guests, this ensures that the `user-token` header exists, which the `!`
      // below relies on.
      members.requireSignedIn(request);
      const code = randomUUID();
      // The code stands for the session token, not for the member, so it loses its use when that
      // session ends.
      siteCodes.set(code, request.headers['user-token']!);
      return json({ _meta: { class: 'UserProfileSiteCodeResponse' }, code });
    },
  ),
  createProfileEndpoint('POST', 'userProfileCreateAccountV2', 'account', (request, state) =>
    json({
      _meta: { class: 'UserProfileCreateAccountResponse' },
      ...createMember(
        getRequestBody(request),
        { language: getHeaderLanguage(request), consent: 'Y' },
        state,
      ),
    }),
  ),
  createProfileEndpoint(
    'POST',
    'userProfilePasswordRecoveryV2',
    'password-recovery',
    recoverPassword,
  ),
  {
    method: 'POST',
    path: `${PROFILE}/user-profile-valid-email`,
    access: 'token',
    handler: verifyEmail,
  },
  {
    method: 'PUT',
    path: '/api/v1/app/riviDidazo/update-consent',
    access: 'token',
    handler: updateConsents,
  },
  {
    method: 'PUT',
    path: '/api/v1/app/ffn-association',
    access: 'token',
    handler: addNumberToTrip,
  },
  createProfileEndpoint('GET', 'myTripsListV2', 'my-trips', (request, state) =>
    json({
      _meta: { class: 'UserProfileResponse' },
      userProfile: profileRecord(state.members.requireSignedIn(request), state),
    }),
  ),
];

import { getPaymentStatus, isCardNumber, isExpired, maskCard } from '../sales/cards';
import { json, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { toRecord, toText, omit, type JsonRecord } from '../jsonRecords';
import type { AirlineState } from '../airlineState';
import { getRequestBody, createProfileEndpoint } from './accountEndpoints';
import { savePerson } from './documents';
import { getNickname } from './memberRepository';
import { profileResponse } from './profileRecord';
import type { Member, SavedCard } from './types';

type ApplyChange = (member: Member, request: ApiRequest, state: AirlineState) => object[] | void;

/** The response to each change contains the whole profile. */
const createChangeEndpoint = (
  method: 'POST' | 'PUT',
  name: string,
  path: string,
  apply: ApplyChange,
): Endpoint =>
  createProfileEndpoint(method, name, path, (request, state) => {
    const member = state.members.requireSignedIn(request);
    const warnings = apply(member, request, state) ?? [];
    return json(profileResponse(member, state, warnings));
  });

const getBodyRecord = (request: ApiRequest, name: string): JsonRecord =>
  toRecord(getRequestBody(request)[name]);

function findItem<Item>(list: Item[], isMatch: (item: Item) => boolean): Item {
  const item = list.find(isMatch);
  if (!item) throw new ApiError(404, '500004', 'The profile does not hold this.', 'FIX');
  return item;
}

/** A missing item is not an error: the app repeats the request if it has not received a response. */
function removeItem<Item>(list: Item[], isMatch: (item: Item) => boolean): void {
  const index = list.findIndex(isMatch);
  if (index >= 0) list.splice(index, 1);
}

/** Removes the card number and the security code, which must not be stored. */
const safeFields = (card: JsonRecord): JsonRecord =>
  omit(card, '_meta', 'id', 'ccNumber', 'maskedCreditCard', 'securityCode');

const addCard: ApplyChange = (member, request, { members, now }) => {
  const card = getBodyRecord(request, 'creditCard');
  const number = toText(card.ccNumber).replace(/\s/g, '');
  if (!isCardNumber(number)) throw new ApiError(400, '500101', 'The card number is wrong.', 'FIX');
  if (isExpired(toText(card.expiryDate), now())) {
    throw new ApiError(400, '500103', 'The card has expired.', 'FIX');
  }
  const maskedCreditCard = maskCard(number);
  const isSame = ({ maskedCreditCard: digits, fields }: SavedCard) =>
    digits === maskedCreditCard &&
    fields.cardType === card.cardType &&
    fields.expiryDate === card.expiryDate;
  if (member.cards.some(isSame)) {
    throw new ApiError(409, '500102', 'This card is already in the profile.', 'FIX');
  }
  member.cards.push({
    id: members.nextId(),
    outcome: getPaymentStatus(number),
    maskedCreditCard,
    fields: safeFields(card),
  });
};

const findCard = (member: Member, { query }: ApiRequest) =>
  findItem(member.cards, ({ id }) => String(id) === query.get('cardID'));
const findGiftCard = (member: Member, { query }: ApiRequest) =>
  findItem(member.giftCards, ({ id }) => String(id) === query.get('giftCardId'));
const findTraveler = (member: Member, { query }: ApiRequest) =>
  findItem(member.travellers, (person) => getNickname(person) === query.get('nickname'));

const giftCardFields = (card: JsonRecord) => ({
  cardCode: toText(card.cardCode),
  expiryDate: toText(card.expiryDate),
  email: toText(card.email),
});

const addGiftCard: ApplyChange = (member, request, { members }) => {
  const giftCard = giftCardFields(getBodyRecord(request, 'giftCard'));
  if (!giftCard.cardCode) throw new ApiError(400, '500104', 'The gift card has no number.', 'FIX');
  member.giftCards.push({ id: members.nextId(), ...giftCard });
};

const addTraveler: ApplyChange = (member, request, { members }) => {
  const traveler = getBodyRecord(request, 'traveler');
  const person = { id: members.nextId(), fields: {}, passports: [], visas: [] };
  const warnings = savePerson(person, traveler, toText(traveler.action));
  member.travellers.push(person);
  return warnings;
};

/** An email address belongs to one member. A new one has to be verified. */
export const changeAccount = (member: Member, body: JsonRecord, { members }: AirlineState) => {
  const email = toText(body.email);
  if (email && !email.includes('@')) {
    throw new ApiError(400, 'FIELD_INVALID', 'This is no email address.', 'FIX');
  }
  const owner = email ? members.find(email) : member;
  if (owner && owner !== member) {
    throw new ApiError(409, '500003', 'Another member has this email address.', 'FIX');
  }
  const warnings = savePerson(member.person, body, toText(body.action));
  member.emailVerified &&= owner === member;
  return warnings;
};

export const profileEndpoints: Endpoint[] = [
  createChangeEndpoint('POST', 'userProfileAddCreditCardV2', 'credit-card/add', addCard),
  createChangeEndpoint(
    'PUT',
    'userProfileUpdateCreditCardV2',
    'credit-card/update',
    (member, request) => {
      const card = findCard(member, request);
      card.fields = { ...card.fields, ...safeFields(getBodyRecord(request, 'creditCard')) };
    },
  ),
  createChangeEndpoint(
    'PUT',
    'userProfileRemoveCreditCardV2',
    'credit-card/remove',
    (member, request) => {
      removeItem(member.cards, ({ id }) => String(id) === request.query.get('cardID'));
    },
  ),
  createChangeEndpoint('POST', 'userProfileAddGiftCardV2', 'gift-card/add', addGiftCard),
  createChangeEndpoint(
    'PUT',
    'userProfileUpdateGiftCardV2',
    'gift-card/update',
    (member, request) => {
      Object.assign(
        findGiftCard(member, request),
        giftCardFields(getBodyRecord(request, 'giftCard')),
      );
    },
  ),
  createChangeEndpoint(
    'PUT',
    'userProfileRemoveGiftCardV2',
    'gift-card/remove',
    (member, request) => {
      removeItem(member.giftCards, ({ id }) => String(id) === request.query.get('giftCardId'));
    },
  ),
  createChangeEndpoint('POST', 'userProfileAddTravelerV2', 'traveler/add', addTraveler),
  createChangeEndpoint(
    'PUT',
    'userProfileUpdateTravelerV2',
    'traveler/update',
    (member, request) => {
      const traveler = getBodyRecord(request, 'traveler');
      const action = toText(getRequestBody(request).action) || toText(traveler.action);
      return savePerson(findTraveler(member, request), traveler, action);
    },
  ),
  createChangeEndpoint(
    'PUT',
    'userProfileRemoveTravelerV2',
    'traveler/remove',
    (member, request) => {
      removeItem(
        member.travellers,
        (person) => getNickname(person) === request.query.get('nickname'),
      );
    },
  ),
  createChangeEndpoint(
    'POST',
    'userProfileEditAccountV2',
    'account/edit',
    (member, request, state) => changeAccount(member, getRequestBody(request), state),
  ),
  createChangeEndpoint(
    'POST',
    'addTripInProfileV2',
    'my-trips/add',
    (member, request, { trips }) => {
      const { pnr, lastName } = getRequestBody(request);
      trips.requireTrip(toText(pnr), toText(lastName)).members.add(member.ffNumber);
    },
  ),
  createChangeEndpoint('POST', 'deleteTripV2', 'my-trips/delete', (member, request, { trips }) => {
    trips.byCode(toText(getRequestBody(request).pnr))?.members.delete(member.ffNumber);
  }),
];

import { cardOutcome, isCardNumber, isExpired, maskCard } from '../sales/cards';
import { json, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import { recordOf, textOf, without, type JsonRecord } from '../jsonRecords';
import type { World } from '../world';
import { bodyOf, profileEndpoint } from './accountEndpoints';
import { savePerson } from './documents';
import { nicknameOf } from './memberBook';
import { profileAnswer } from './profileRecord';
import type { Member, SavedCard } from './types';

type Change = (member: Member, call: Call, world: World) => object[] | void;

/** A change of the signed-in member's profile. The answer is the whole profile. */
const change = (method: 'POST' | 'PUT', name: string, path: string, apply: Change): Endpoint =>
  profileEndpoint(method, name, path, (call, world) => {
    const member = world.members.signedIn(call);
    const warnings = apply(member, call, world) ?? [];
    return json(profileAnswer(member, world, warnings));
  });

const inner = (call: Call, name: string): JsonRecord => recordOf(bodyOf(call)[name]);

function find<Item>(list: Item[], isWanted: (item: Item) => boolean): Item {
  const item = list.find(isWanted);
  if (!item) throw new Refusal(404, '500004', 'The profile does not hold this.', 'FIX');
  return item;
}

/** A phone that lost the answer asks again: what is gone already needs no removing. */
function remove<Item>(list: Item[], isWanted: (item: Item) => boolean): void {
  const index = list.findIndex(isWanted);
  if (index >= 0) list.splice(index, 1);
}

/** Keeps everything about a card but its number. */
const safeFields = (card: JsonRecord): JsonRecord =>
  without(card, '_meta', 'id', 'ccNumber', 'maskedCreditCard', 'securityCode');

const addCard: Change = (member, call, { members, now }) => {
  const card = inner(call, 'creditCard');
  const number = textOf(card.ccNumber).replace(/\s/g, '');
  if (!isCardNumber(number)) throw new Refusal(400, '500101', 'The card number is wrong.', 'FIX');
  if (isExpired(textOf(card.expiryDate), now())) {
    throw new Refusal(400, '500103', 'The card has expired.', 'FIX');
  }
  const maskedCreditCard = maskCard(number);
  const isSame = ({ maskedCreditCard: digits, fields }: SavedCard) =>
    digits === maskedCreditCard &&
    fields.cardCode === card.cardCode &&
    fields.expiryDate === card.expiryDate;
  if (member.cards.some(isSame)) {
    throw new Refusal(409, '500102', 'This card is already in the profile.', 'FIX');
  }
  member.cards.push({
    id: members.nextId(),
    outcome: cardOutcome(number),
    maskedCreditCard,
    fields: safeFields(card),
  });
};

const cardOf = (member: Member, { query }: Call) =>
  find(member.cards, ({ id }) => String(id) === query.get('cardID'));
const giftCardOf = (member: Member, { query }: Call) =>
  find(member.giftCards, ({ id }) => String(id) === query.get('giftCardId'));
const travellerOf = (member: Member, { query }: Call) =>
  find(member.travellers, (person) => nicknameOf(person) === query.get('nickname'));

const giftCardFields = (card: JsonRecord) => ({
  cardCode: textOf(card.cardCode),
  expiryDate: textOf(card.expiryDate),
  email: textOf(card.email),
});

const addGiftCard: Change = (member, call, { members }) => {
  const giftCard = giftCardFields(inner(call, 'giftCard'));
  if (!giftCard.cardCode) throw new Refusal(400, '500104', 'The gift card has no number.', 'FIX');
  member.giftCards.push({ id: members.nextId(), ...giftCard });
};

const addTraveller: Change = (member, call, { members }) => {
  const traveller = inner(call, 'traveler');
  const person = { id: members.nextId(), fields: {}, passports: [], visas: [] };
  const warnings = savePerson(person, traveller, textOf(traveller.action));
  member.travellers.push(person);
  return warnings;
};

/** An e-mail address belongs to one member, who verifies it anew after a change. */
export const changeAccount = (member: Member, body: JsonRecord, { members }: World) => {
  const email = textOf(body.email);
  if (email && !email.includes('@')) {
    throw new Refusal(400, 'FIELD_INVALID', 'This is no email address.', 'FIX');
  }
  const holder = email ? members.find(email) : member;
  if (holder && holder !== member) {
    throw new Refusal(409, '500003', 'Another member has this email address.', 'FIX');
  }
  const warnings = savePerson(member.person, body, textOf(body.action));
  member.emailVerified &&= holder === member;
  return warnings;
};

export const walletEndpoints: Endpoint[] = [
  change('POST', 'userProfileAddCreditCardV2', 'credit-card/add', addCard),
  change('PUT', 'userProfileUpdateCreditCardV2', 'credit-card/update', (member, call) => {
    const card = cardOf(member, call);
    card.fields = { ...card.fields, ...safeFields(inner(call, 'creditCard')) };
  }),
  change('PUT', 'userProfileRemoveCreditCardV2', 'credit-card/remove', (member, call) => {
    remove(member.cards, ({ id }) => String(id) === call.query.get('cardID'));
  }),
  change('POST', 'userProfileAddGiftCardV2', 'gift-card/add', addGiftCard),
  change('PUT', 'userProfileUpdateGiftCardV2', 'gift-card/update', (member, call) => {
    Object.assign(giftCardOf(member, call), giftCardFields(inner(call, 'giftCard')));
  }),
  change('PUT', 'userProfileRemoveGiftCardV2', 'gift-card/remove', (member, call) => {
    remove(member.giftCards, ({ id }) => String(id) === call.query.get('giftCardId'));
  }),
  change('POST', 'userProfileAddTravelerV2', 'traveler/add', addTraveller),
  change('PUT', 'userProfileUpdateTravelerV2', 'traveler/update', (member, call) => {
    const traveller = inner(call, 'traveler');
    const action = textOf(bodyOf(call).action) || textOf(traveller.action);
    return savePerson(travellerOf(member, call), traveller, action);
  }),
  change('PUT', 'userProfileRemoveTravelerV2', 'traveler/remove', (member, call) => {
    remove(member.travellers, (person) => nicknameOf(person) === call.query.get('nickname'));
  }),
  change('POST', 'userProfileEditAccountV2', 'account/edit', (member, call, world) =>
    changeAccount(member, bodyOf(call), world),
  ),
  change('POST', 'addTripInProfileV2', 'my-trips/add', (member, call, { trips }) => {
    const { pnr, lastName } = bodyOf(call);
    trips.find(textOf(pnr), textOf(lastName)).members.add(member.ffNumber);
  }),
  change('POST', 'deleteTripV2', 'my-trips/delete', (member, call, { trips }) => {
    trips.byCode(textOf(bodyOf(call).pnr))?.members.delete(member.ffNumber);
  }),
];

/*
 * Links a traveler to a frequent-flyer account: the entered number finds the member, both names
 * have to match, and the member's number, tier and cards are then copied to the traveler.
 */
import { type JsonRecord, toText } from '../jsonRecords';
import type { Member, Tier } from '../members/types';
import type { AirlineState } from '../airlineState';
import { isSameName } from './ticketName';
import type { Traveler } from './types';

const TIERS: Record<Tier, Traveler['tier']> = {
  Clásico: undefined,
  Oro: 'GOLD',
  Platino: 'PLATINUM',
  Titanio: 'DUVERAZI',
};

export const getTierCode = ({ tier }: Member): Traveler['tier'] => TIERS[tier];

/** A member number is accepted only together with the member's name. */
export function findMember(fields: JsonRecord, { members }: Pick<AirlineState, 'members'>) {
  const { frequentFlyerNumber, frequentFlyerProgram, firstName, lastName } = fields;
  if (!['', 'QV'].includes(toText(frequentFlyerProgram))) return undefined;
  const member = members.find(toText(frequentFlyerNumber));
  const memberFields = member?.person.fields;
  // Without a member the outcome of this comparison does not matter, because the result is
  // undefined either way.
  const isSamePerson =
    isSameName(toText(memberFields?.firstName), toText(firstName)) &&
    isSameName(toText(memberFields?.lastName), toText(lastName));
  return isSamePerson ? member : undefined;
}

export function applyMembership(traveler: Traveler, member: Member) {
  const { ffNumber, cobrandCards } = member;
  Object.assign(traveler.details, { frequentFlyerNumber: ffNumber, frequentFlyerProgram: 'QV' });
  // A Clásico member has no tier code, so this also clears a tier that the traveler had before.
  traveler.tier = getTierCode(member);
  traveler.partnerCards = cobrandCards;
}

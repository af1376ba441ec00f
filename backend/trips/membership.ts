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

/** A number counts only with the name of whom it belongs to. */
export function findMember(fields: JsonRecord, { members }: Pick<AirlineState, 'members'>) {
  const { frequentFlyerNumber, frequentFlyerProgram, firstName, lastName } = fields;
  if (!['', 'QV'].includes(toText(frequentFlyerProgram))) return undefined;
  const member = members.find(toText(frequentFlyerNumber));
  const own = member?.person.fields;
  const isOwn =
    isSameName(toText(own?.firstName), toText(firstName)) &&
    isSameName(toText(own?.lastName), toText(lastName));
  return isOwn ? member : undefined;
}

/** Puts the member's number on the ticket, with the benefits of tier and partner card. */
export function applyMembership(traveller: Traveler, member: Member) {
  const { ffNumber, cobrandCards } = member;
  Object.assign(traveller.details, { frequentFlyerNumber: ffNumber, frequentFlyerProgram: 'QV' });
  traveller.tier = getTierCode(member);
  traveller.partnerCards = cobrandCards;
}

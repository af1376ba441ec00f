import { type JsonRecord, textOf } from '../jsonRecords';
import type { Member, Tier } from '../members/types';
import type { World } from '../world';
import { isSameName } from './ticketName';
import type { Traveller } from './types';

const TIERS: Record<Tier, Traveller['tier']> = {
  Clásico: undefined,
  Oro: 'GOLD',
  Platino: 'PLATINUM',
  Titanio: 'DUVERAZI',
};

export const tierOf = ({ tier }: Member): Traveller['tier'] => TIERS[tier];

/** A number counts only with the name of whom it belongs to. */
export function findMember(fields: JsonRecord, { members }: Pick<World, 'members'>) {
  const { frequentFlyerNumber, frequentFlyerProgram, firstName, lastName } = fields;
  if (!['', 'QV'].includes(textOf(frequentFlyerProgram))) return undefined;
  const member = members.find(textOf(frequentFlyerNumber));
  const own = member?.person.fields;
  const isOwn =
    isSameName(textOf(own?.firstName), textOf(firstName)) &&
    isSameName(textOf(own?.lastName), textOf(lastName));
  return isOwn ? member : undefined;
}

/** Puts the member's number on the ticket, with the benefits of tier and partner card. */
export function travelAs(traveller: Traveller, member: Member) {
  const { ffNumber, cobrandCards } = member;
  Object.assign(traveller.details, { frequentFlyerNumber: ffNumber, frequentFlyerProgram: 'QV' });
  traveller.tier = tierOf(member);
  traveller.partnerCards = cobrandCards;
}

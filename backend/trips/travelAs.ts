import type { Member, Tier } from '../members/types';
import type { Traveller } from './types';

const TIERS: Record<Tier, Traveller['tier']> = {
  Clásico: undefined,
  Oro: 'GOLD',
  Platino: 'PLATINUM',
  Titanio: 'DUVERAZI',
};

export const tierOf = ({ tier }: Member): Traveller['tier'] => TIERS[tier];

/** Puts the member's number on the ticket, with the benefits of tier and partner card. */
export function travelAs(traveller: Traveller, member: Member) {
  const { ffNumber, cobrandCards } = member;
  Object.assign(traveller.details, { frequentFlyerNumber: ffNumber, frequentFlyerProgram: 'QV' });
  traveller.tier = tierOf(member);
  traveller.partnerCards = cobrandCards;
}

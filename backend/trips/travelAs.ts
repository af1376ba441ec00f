import type { Member, Tier } from '../members/types';
import type { Traveller } from './types';

const TIERS: Record<Tier, Traveller['tier']> = {
  Clásico: undefined,
  Oro: 'GOLD',
  Platino: 'PLATINUM',
  Titanio: 'DUVERAZI',
};

/** Puts the member's number on the ticket, with the benefits of tier and partner card. */
export function travelAs(traveller: Traveller, { ffNumber, tier, cobrandCards }: Member) {
  Object.assign(traveller.details, { frequentFlyerNumber: ffNumber, frequentFlyerProgram: 'QV' });
  traveller.tier = TIERS[tier];
  traveller.partnerCards = cobrandCards;
}

import tierGoals from '../../app/static/seeds/tierGoals.json';
import { hoursToExpire } from '../trips/legStatus';
import { getRouteMarket } from '../network/market';
import { collection, legRecord } from '../trips/records';
import { getDestination, getOrigin, type Trip } from '../trips/types';
import type { AirlineState } from '../airlineState';
import type { Member, Person, Tier } from './types';

const NEXT_TIER: Record<Tier, { name: Tier | null; points: number }> = {
  Clásico: { name: 'Oro', points: tierGoals.GOLD },
  Oro: { name: 'Platino', points: tierGoals.PLATINUM },
  Platino: { name: 'Titanio', points: tierGoals.DUVERAZI },
  Titanio: { name: null, points: 0 },
};

const personRecord = ({ id, fields, passports, visas }: Person) => ({
  _meta: { class: 'UserProfilePassenger' },
  preferences: { favoriteMeal: '', wheelchair: false },
  ...fields,
  id,
  displayName: fields.displayName ?? `${fields.firstName} ${fields.lastName}`,
  passports: collection('UserProfilePassport', passports),
  visas: collection('UserProfileVisa', visas),
});

function accountRecord({ tier, balance, qualificablePoints, cobrandCards }: Member, now: Date) {
  const { name, points } = NEXT_TIER[tier];
  const isClassic = tier === 'Clásico';
  return {
    _meta: { class: 'UserProfileAccount' },
    tier,
    balance,
    qualificablePoints,
    tierExpirationDate: `${now.getUTCFullYear() + 1}-12-31`,
    nextTier: name,
    pointsToNextTier: Math.max(0, points - qualificablePoints),
    benefits: collection(
      'UserProfileBenefit',
      isClassic ? [] : [{ extraBagagesNumber: tier === 'Oro' ? 1 : 2, freeDAZaviSeat: true }],
    ),
    cobrandCardCollection: collection('UserProfileCobrandCard', cobrandCards),
  };
}

function marketName(trip: Trip): string {
  const market = getRouteMarket(getOrigin(trip.legs[0]!), getDestination(trip.legs[0]!));
  return market === 'DOMESTIC' || market === 'TRANSBORDER' ? market : 'INTERNATIONAL';
}

export const profileTripRecord = (trip: Trip, now: number) => ({
  _meta: { class: 'UserProfileReservation' },
  reservationCode: trip.code,
  pnrStatus: trip.status,
  lastName: trip.travellers[0]!.lastName.toUpperCase(),
  tripType: trip.status === 'PAID' ? 'PAID' : 'ON_HOLD',
  passengerNumbers: trip.travellers.length,
  market: marketName(trip),
  hasDelete: true,
  store: trip.store,
  hoursToExpire: hoursToExpire(trip, now),
  shopPayment: trip.shopPayment,
  creationDate: new Date(trip.createdAt).toISOString(),
  bookedLegCollection: collection(
    'BookedLeg',
    trip.legs.map((leg) => legRecord(trip, leg, now)),
  ),
});

export function profileRecord(member: Member, { now, trips }: AirlineState) {
  const moment = now();
  return {
    _meta: { class: 'UserProfile' },
    ffNumber: member.ffNumber,
    emailVerified: member.emailVerified,
    consents: collection(
      'Consent',
      Object.entries(member.consents).map(([code, status]) => ({ code, status })),
    ),
    vouchersInfo: {
      vouchersNum: member.vouchers,
      expiryDate: `${moment.getUTCFullYear() + 1}-06-30`,
    },
    passengerData: personRecord(member.person),
    account: accountRecord(member, moment),
    personalCreditCards: collection(
      'UserProfileCreditCard',
      member.cards.map(({ id, maskedCreditCard, fields }) => ({
        ...fields,
        id,
        maskedCreditCard,
        ccNumber: maskedCreditCard,
      })),
    ),
    uatpCreditCards: collection('UserProfileGiftCard', member.giftCards),
    travelers: collection('UserProfilePassenger', member.travellers.map(personRecord)),
    settings: { favoriteStoreFront: 'mx', favoriteDepartureAirport: 'MEX', password: '' },
    corporateProgram: { corporateNumber: member.corporateNumber ?? '' },
    myTrips: collection(
      'UserProfileReservation',
      trips
        .getMemberTrips(member.ffNumber)
        .map((trip) => profileTripRecord(trip, moment.getTime())),
    ),
  };
}

export const profileResponse = (member: Member, state: AirlineState, warnings: object[] = []) => ({
  _meta: { class: 'UserProfileResponse' },
  userProfile: profileRecord(member, state),
  _warnings: collection('Warning', warnings),
});

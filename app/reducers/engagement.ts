import { ManageConfirmationUIModel } from '#/models/cart/confirmations';
import type { OrderResponse } from '#/models/cart/orderResponse';
import { EngagementSegment } from '#/models/engagement/EngagementSegment';
import { EngagementUserProfile } from '#/models/engagement/EngagementUserProfile';
import type { BookedLegCollectionUIModel } from '#/models/trips/BookedLegCollectionUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { toInstant } from '#/models/trips/dates';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { now } from '#/platform/clock';

import { EngagementActionTypes as Types } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export interface EngagementState {
  userProfile: EngagementUserProfile | null;
  engagementSegments: EngagementSegment[];
  lastLandedSegment: EngagementSegment;
}

type Segments = EngagementSegment[];

interface Traveler {
  isSkyPriority?: boolean;
  segmentChoices: { items: { get(segmentCode: string): object | undefined } };
  getAncillariesByType(type: string): { length: number };
}

interface Travelers {
  some(test: (traveler: Traveler) => boolean): boolean;
}

const getDeparture = (segment: EngagementSegment): number =>
  segment.departureDateTime
    ? toInstant(segment.departureDateTime, segment.rawOffset ?? 0, segment.dstOffset ?? 0).valueOf()
    : Infinity;

export const segmentHasLanded = (segment: EngagementSegment): boolean => {
  const { arrivalDateTime, arrivalRawOffset, arrivalDstOffset } = segment;
  if (!arrivalDateTime) return false;
  const arrival = toInstant(arrivalDateTime, arrivalRawOffset ?? 0, arrivalDstOffset ?? 0);
  return arrival.add(1, 'hour').valueOf() < now().getTime();
};

const removeLanded = (state: EngagementState): EngagementState => ({
  ...state,
  engagementSegments: state.engagementSegments.filter((segment) => !segmentHasLanded(segment)),
  lastLandedSegment: state.engagementSegments.findLast(segmentHasLanded) ?? state.lastLandedSegment,
});

const addOrReplace = (segments: Segments, added: EngagementSegment): Segments => {
  const index = segments.findIndex(({ segmentCode }) => segmentCode === added.segmentCode);
  return index < 0
    ? [...segments, added]
    : segments.map((segment, position) => (position === index ? added : segment));
};

const hasPaidSeat = (travelers: Travelers | undefined, segmentCode = ''): boolean =>
  travelers?.some(({ segmentChoices }) => {
    const choice = segmentChoices.items.get(segmentCode);
    return !!choice && 'paidSeat' in choice && !!choice.paidSeat;
  }) ?? false;

const hasUpgrade = (travelers: Travelers | undefined): boolean =>
  travelers?.some((traveler) => traveler.getAncillariesByType('UPG').length > 0) ?? false;

const toEngagementSegments = (
  leg: BookedLegUIModel,
  travelers: Travelers | undefined,
  isUpgraded: boolean,
): Segments =>
  leg.segments.map(
    (segment, index) =>
      new EngagementSegment({
        bookedSegment: segment,
        checkinStatus: leg.checkinStatus,
        legHasSkyPriorityTraveler:
          travelers?.some(({ isSkyPriority = false }) => isSkyPriority) ?? false,
        hasPaidSeats: isUpgraded || hasPaidSeat(travelers, segment.segmentCode),
        isInitialSegmentInLeg: index === 0,
        isFinalSegmentInLeg: index === leg.segments.length - 1,
      }),
  );

/** Each leg has its own cart, at the same index. A cabin upgrade counts as a paid seat. */
const getCheckInSegments = (pnr: PNRUIModel): Segments =>
  pnr.getAllLegs().flatMap((leg, index) => {
    const travelers = pnr.carts.getAllCarts()[index]?.travelerInfo;
    return toEngagementSegments(leg, travelers, hasUpgrade(travelers));
  });

const getManageSegments = ({
  legs,
  cart,
}: {
  legs: BookedLegCollectionUIModel;
  cart?: { travelerInfo?: Travelers };
}): Segments =>
  legs.getAllLegs().flatMap((leg) => toEngagementSegments(leg, cart?.travelerInfo, false));

function update(state: EngagementState, added: Segments): EngagementState {
  const next = removeLanded(state);
  const segments = added.reduce(addOrReplace, next.engagementSegments);
  return {
    ...next,
    engagementSegments: [...segments].sort((a, b) => getDeparture(a) - getDeparture(b) || 0),
  };
}

interface Member {
  account?: { tier?: string; cobrandCardCollection?: { items?: readonly { code?: string }[] } };
  passengerData?: { dateOfBirth?: string; gender?: string; firstName?: string };
}

function toMarketingProfile({ account, passengerData }: Member): EngagementUserProfile {
  const cards = account?.cobrandCardCollection?.items ?? [];
  const hasCard = (code: string) => cards.some((card) => card.code === code);
  return new EngagementUserProfile({
    tier: account?.tier,
    dateOfBirth: passengerData?.dateOfBirth,
    gender: passengerData?.gender,
    firstName: passengerData?.firstName,
    hasSantanderVisaInfinite: hasCard('SEIFNT'),
    hasSantanderVisaPlatinum: hasCard('SEPLAT'),
    hasSantanderVisaWhite: hasCard('SECLAS'),
    hasAmexGold: hasCard('AMXGLD'),
    hasAmexGreen: hasCard('AMXGRN'),
    hasAmexPlatinum: hasCard('AMXPLT'),
  });
}

interface ManagePayment {
  purchaseOrder?: { operation?: string };
  result: OrderResponse;
}

export default createReducer<EngagementState>()(
  { userProfile: null, engagementSegments: [], lastLandedSegment: new EngagementSegment() },
  {
    [Types.ENGAGEMENT_UPDATE_SEGMENTS_CHECKIN]: (state, { pnr }: ActionWith<{ pnr: PNRUIModel }>) =>
      update(state, getCheckInSegments(pnr)),
    [Types.ENGAGEMENT_UPDATE_SEGMENTS_MANAGE]: (
      state,
      { pnr }: ActionWith<{ pnr: ManagePNRUIModel }>,
    ) => update(state, getManageSegments(pnr)),
    [Types.ENGAGEMENT_UPDATE_PNRS]: (
      state,
      { pnrs }: ActionWith<{ pnrs: readonly PNRUIModel[] }>,
    ) => update(state, pnrs.flatMap(getCheckInSegments)),
    [ActionTypes.SUBMIT_PAYMENT.SUCCESS]: (
      state,
      { purchaseOrder, result }: ActionWith<ManagePayment>,
    ) =>
      purchaseOrder?.operation === 'MANAGE' &&
      'paid' in result &&
      result.paid instanceof ManageConfirmationUIModel
        ? update(state, getManageSegments(result.paid))
        : state,

    [Types.ENGAGEMENT_REMOVE_OLD_SEGMENTS]: removeLanded,
    [Types.ENGAGEMENT_REMOVE_PNR]: (state, { pnr }: ActionWith<{ pnr: PNRUIModel }>) => {
      const next = removeLanded(state);
      const removed = pnr.getAllLegs().flatMap((leg) => leg.getSegmentCodes());
      return {
        ...next,
        engagementSegments: next.engagementSegments.filter(
          ({ segmentCode }) => !removed.includes(segmentCode ?? ''),
        ),
      };
    },
    [Types.ENGAGEMENT_REMOVE_SEGMENTS]: (state) => ({
      ...state,
      engagementSegments: [],
      lastLandedSegment: new EngagementSegment(),
    }),

    [Types.ENGAGEMENT_UPDATE_USER_PROFILE]: (
      state,
      { userProfile }: ActionWith<{ userProfile: Member }>,
    ) => ({ ...state, userProfile: toMarketingProfile(userProfile) }),
    [Types.ENGAGEMENT_REMOVE_USER_PROFILE]: (state) => ({
      ...state,
      userProfile: new EngagementUserProfile(),
    }),
  },
);

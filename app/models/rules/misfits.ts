import { carryOnBaggageTypeArray, everyExtraBaggageMap } from '../cart/ancillaryTypes';

/** Why an extra no longer belongs into a cart. */
export type Misfit =
  | 'BAG'
  | 'PRIORITY'
  | 'CARRY_ON_INCLUDED'
  | 'CARRY_ON'
  | 'BAG_COVER'
  | 'CANCELLATION_COVER'
  | 'INSURANCE';

/** What else was changed in a cart than its traveller has asked for. KIT: some parts of one cost as much as all. */
export type CartChange = Misfit | 'KIT';

/** What stands beside an extra in its cart, and decides whether it still fits. */
interface Surroundings {
  /** It comes with fare, cabin or seat. */
  isIncluded: boolean;
  /** Its traveller takes a bag along, of the fare or bought. */
  hasBags: boolean;
  /** The fare gives the money back by itself. */
  isFlexible: boolean;
  /** The insurer takes its traveller. */
  isInsurable: boolean;
  /** More for the cabin is on sale with this fare. */
  sellsCarryOn: boolean;
}

const BAG_COVERS = ['SDE', 'SEP'];
const CANCELLATION_COVERS = ['SXC', 'SXP'];
const INSURANCES = ['QVS', 'SVI', ...BAG_COVERS, ...CANCELLATION_COVERS];

/** The first one that applies counts. */
const RULES: readonly {
  misfit: Misfit;
  types: readonly string[];
  isOut: (around: Surroundings) => boolean;
}[] = [
  {
    misfit: 'BAG',
    types: Object.keys(everyExtraBaggageMap),
    isOut: ({ isIncluded }) => isIncluded,
  },
  { misfit: 'PRIORITY', types: ['PRI'], isOut: ({ isIncluded }) => isIncluded },
  {
    misfit: 'CARRY_ON_INCLUDED',
    types: carryOnBaggageTypeArray,
    isOut: ({ isIncluded }) => isIncluded,
  },
  {
    misfit: 'CARRY_ON',
    types: carryOnBaggageTypeArray,
    isOut: ({ sellsCarryOn }) => !sellsCarryOn,
  },
  { misfit: 'INSURANCE', types: INSURANCES, isOut: ({ isInsurable }) => !isInsurable },
  { misfit: 'BAG_COVER', types: BAG_COVERS, isOut: ({ hasBags }) => !hasBags },
  {
    misfit: 'CANCELLATION_COVER',
    types: CANCELLATION_COVERS,
    isOut: ({ isFlexible }) => isFlexible,
  },
];

/**
 * Why nobody should pay for this extra beside what else is in the cart; nothing where it fits. Whatever changes seats,
 * fares, bags or travellers asks it, in a booking as in a trip.
 */
export const findMisfit = (type: string, around: Surroundings): Misfit | undefined =>
  RULES.find(({ types, isOut }) => types.includes(type) && isOut(around))?.misfit;

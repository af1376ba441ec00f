import { carryOnBaggageTypeArray, everyExtraBaggageMap } from '../cart/ancillaryTypes';

/** Why an extra no longer belongs into a cart. */
export type RemovalReason =
  | 'BAG'
  | 'PRIORITY'
  | 'CARRY_ON_INCLUDED'
  | 'CARRY_ON'
  | 'BAG_COVER'
  | 'CANCELLATION_COVER'
  | 'INSURANCE';

/** What else was changed in a cart than its traveller has asked for. KIT: some parts of one cost as much as all. */
export type CartChange = RemovalReason | 'KIT';

/** What stands beside an extra in its cart, and decides whether it still fits. */
interface CartContext {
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
  reason: RemovalReason;
  types: readonly string[];
  applies: (around: CartContext) => boolean;
}[] = [
  {
    reason: 'BAG',
    types: Object.keys(everyExtraBaggageMap),
    applies: ({ isIncluded }) => isIncluded,
  },
  { reason: 'PRIORITY', types: ['PRI'], applies: ({ isIncluded }) => isIncluded },
  {
    reason: 'CARRY_ON_INCLUDED',
    types: carryOnBaggageTypeArray,
    applies: ({ isIncluded }) => isIncluded,
  },
  {
    reason: 'CARRY_ON',
    types: carryOnBaggageTypeArray,
    applies: ({ sellsCarryOn }) => !sellsCarryOn,
  },
  { reason: 'INSURANCE', types: INSURANCES, applies: ({ isInsurable }) => !isInsurable },
  { reason: 'BAG_COVER', types: BAG_COVERS, applies: ({ hasBags }) => !hasBags },
  {
    reason: 'CANCELLATION_COVER',
    types: CANCELLATION_COVERS,
    applies: ({ isFlexible }) => isFlexible,
  },
];

/**
 * Why nobody should pay for this extra beside what else is in the cart; nothing where it fits. Whatever changes seats,
 * fares, bags or travellers asks it, in a booking as in a trip.
 */
export const findRemovalReason = (type: string, around: CartContext): RemovalReason | undefined =>
  RULES.find(({ types, applies }) => types.includes(type) && applies(around))?.reason;

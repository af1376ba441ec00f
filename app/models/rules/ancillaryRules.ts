import {
  carryOnBaggageTypeArray,
  everyExtraBaggageMap,
  zondaKitTypes,
} from '../cart/ancillaryTypes';

export type RemovalReason =
  | 'BAG'
  | 'PRIORITY'
  | 'CARRY_ON_INCLUDED'
  | 'BAG_COVER'
  | 'CANCELLATION_COVER'
  | 'INSURANCE'
  | 'INSURED_BY_KIT';

/**
 * Changes of a cart that the user has not made. KIT: the selected parts of a kit cost as much as
 * the kit, so the kit replaces them.
 */
export type CartChange = RemovalReason | 'KIT';

interface CartContext {
  isIncluded: boolean;
  hasBags: boolean;
  isFlexible: boolean;
  isInsurable: boolean;
  /** Only new bookings sell kits. */
  isInsuredByKit?: boolean;
}

const BAG_COVERS = ['SDE', 'SEP'];
const CANCELLATION_COVERS = ['SXC', 'SXP'];
/** Every kit includes insurance. */
const INSURANCES = ['QVS', 'SVI', ...BAG_COVERS, ...CANCELLATION_COVERS, ...zondaKitTypes];

const RULES: readonly {
  reason: RemovalReason;
  types: readonly string[];
  applies: (context: CartContext) => boolean;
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
  { reason: 'INSURANCE', types: INSURANCES, applies: ({ isInsurable }) => !isInsurable },
  {
    reason: 'INSURED_BY_KIT',
    types: ['SVI'],
    applies: ({ isInsuredByKit = false }) => isInsuredByKit,
  },
  { reason: 'BAG_COVER', types: BAG_COVERS, applies: ({ hasBags }) => !hasBags },
  {
    reason: 'CANCELLATION_COVER',
    types: CANCELLATION_COVERS,
    applies: ({ isFlexible }) => isFlexible,
  },
];

/**
 * Returns why this ancillary has to leave the cart, or undefined if it can stay. Check it after
 * every change of seats, fares, bags or travelers.
 */
export const findRemovalReason = (type: string, context: CartContext): RemovalReason | undefined =>
  RULES.find(({ types, applies }) => types.includes(type) && applies(context))?.reason;

/*
 * Tells the personalization service what happens to extras in the booking cart. The senders
 * compare the old and new quantities, and createCartChangeEvent turns the difference into an add,
 * update or remove event, or into none. A single item is reported at once, while lists of events
 * go through sendISEventsByTime, which spaces them out. Upgrades skip the comparison and are
 * reported as added. The service sees group codes for many products, so types pass through
 * getISAncillaryCode first.
 */
import { type BookingAncillaryOffer, getOfferProduct } from '#/models/booking/bookingOffers';
import { isIncludedInFullKit } from '#/models/booking/ancillaryPrices';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import {
  isSelected,
  type AncillaryProduct,
  getAncillaryType,
} from '#/models/booking/ancillarySelection';
import {
  baggageTypesArray,
  cabinUpgradeAncillaryTypesArray,
  carryOnBaggageTypeArray,
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  travelInsuranceAncillaries,
} from '#/models/cart/ancillaryTypes';
import { CART_ITEM_ACTIONS, InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import type { PersonalizationEvent } from '#/store/api/personalizationActions';

type SendEvent = (event: PersonalizationEvent) => unknown;

/**
 * The first group that contains a type wins, so the order matters if a type is ever in two lists.
 */
const GROUPS: readonly (readonly [group: string, types: readonly string[]])[] = [
  [
    'BAG',
    [
      ...baggageTypesArray,
      ...extraBaggageTypeArray,
      ...extraBagsLightTypeArray,
      ...carryOnBaggageTypeArray,
    ],
  ],
  ['PI', Object.keys(travelInsuranceAncillaries)],
  ['UPG', [...cabinUpgradeAncillaryTypesArray, '060', '09H']],
  ['SEATS', ['0B5']],
];

/**
 * Maps '0B5' to SEATS, and returns a type without a group, such as '029', unchanged.
 */
export const getISAncillaryCode = (type: string): string =>
  GROUPS.find(([, types]) => types.includes(type))?.[0] ?? type;

/**
 * Lists the selected extras of all travelers, without counting a kit twice. A kit stays only if
 * each of its parts is selected; another extra stays only if no full kit of the same traveler
 * includes it. The entries are not merged, so two travelers with bags give two BAG entries.
 */
export const getCartAncillaries = (cart: BookingShoppingCartUIModel) =>
  (cart.getTravelersCollection() ?? [])
    .flatMap((traveler) =>
      traveler
        .getAncillaries()
        .filter(isSelected)
        .filter((extra) =>
          extra.options?.length
            ? extra.options.every(isSelected)
            : !isIncludedInFullKit(traveler, getAncillaryType(extra) ?? ''),
        ),
    )
    .map((extra) => ({
      _id: getISAncillaryCode(getAncillaryType(extra) ?? ''),
      price: extra.ancillary?.currency?.base,
      quantity: extra.quantity,
    }));

/**
 * Sends both codes: the group as the product, and the exact type as its variant.
 */
export const createProductViewEvent = (type: string): PersonalizationEvent => ({
  action: InteractionStudioEventNames.VISTA_PRDUCTO,
  extraBody: {
    itemAction: 'View Item',
    catalog: { Product: { _id: getISAncillaryCode(type), sku: { _id: type } } },
  },
});

/**
 * The price is the base amount of one item, not multiplied by the quantity.
 */
const describeLine = ({ type, currency }: AncillaryProduct, quantity: number) => ({
  singleLine: {
    Product: { _id: getISAncillaryCode(type ?? ''), quantity, price: currency?.base },
  },
});

const LABELS = {
  ADD: InteractionStudioEventNames.AGREGAR_CARRITO,
  UPDATE: InteractionStudioEventNames.ACTUALIZAR_CARRITO,
  REMOVE: InteractionStudioEventNames.REMOVER_CARRITO,
};

const getCartAction = (
  previousQuantity: number,
  change: number,
): keyof typeof LABELS | undefined => {
  // From 0, only an increase counts. From 0 to 0 there is no event.
  if (previousQuantity <= 0) return change > 0 ? 'ADD' : undefined;
  // From 2, a change of -2 is a removal and -1 an update. A change of 0 is an update too, as when
  // one traveler gets the item and another loses it.
  return previousQuantity + change <= 0 ? 'REMOVE' : 'UPDATE';
};

/**
 * The first two numbers choose the action. The quantity is only what the event reports, and
 * callers fill it differently: with the new total or with the change.
 */
interface QuantityChange {
  previousQuantity: number;
  change: number;
  quantity: number;
}

const createCartChangeEvent = (
  product: AncillaryProduct | null,
  { previousQuantity, change, quantity }: QuantityChange,
): PersonalizationEvent | undefined => {
  const action = getCartAction(previousQuantity, change);
  if (!action || !product) return undefined;
  return {
    action: LABELS[action],
    extraBody: { cart: describeLine(product, quantity), itemAction: CART_ITEM_ACTIONS[action] },
  };
};

const EVENT_INTERVAL_MS = 1500;

/**
 * Sends one event after another, even if the screen has closed meanwhile. An undefined event leaves
 * a gap.
 */
export const sendISEventsByTime = ({
  ISEvents,
  ISFunction,
}: {
  /**
   * The place in this list sets the time, so filtering out undefined events beforehand closes the
   * gaps.
   */
  ISEvents: readonly (PersonalizationEvent | undefined)[];
  ISFunction: SendEvent;
}): void =>
  ISEvents.forEach((event, index) => {
    // All timers start together, and the index spreads them: 0, 1500 and 3000 ms for three events.
    // Even the first event is sent only after the current code has finished.
    setTimeout(() => event && ISFunction(event), index * EVENT_INTERVAL_MS);
  });

/**
 * Reports one change of an item that several travelers can have. With 3 owners, no addition and 1
 * removal, the event is an update with the quantity 2.
 */
export const sendISCartEvent = ({
  travelers,
  travelerActions: { ADD, REMOVE },
  ancillaryItem,
  ISFunction,
}: {
  travelers: readonly BookingTravelerUIModel[];
  travelerActions: { ADD: number; REMOVE: number };
  ancillaryItem: BookingAncillaryOffer;
  ISFunction: SendEvent;
}): void => {
  // The owners are counted here, so the travelers must still be in their state before the change.
  // Otherwise the change would be counted twice.
  const previousQuantity = travelers.filter((traveler) =>
    traveler.hasAncillaryItem(ancillaryItem),
  ).length;
  const change = ADD - REMOVE;
  const event = createCartChangeEvent(getOfferProduct(ancillaryItem), {
    previousQuantity,
    change,
    quantity: previousQuantity + change,
  });
  if (event) ISFunction(event);
};

interface Count {
  total: number;
}

/** The events contain the new quantity of each kind of bag. */
export const sendISBaggageCartEvents = ({
  currentAncillaries,
  ancillariesToAdd,
  ISFunction,
}: {
  currentAncillaries: Readonly<Record<string, Count & { ancillary: AncillaryProduct }>>;
  ancillariesToAdd: Readonly<Record<string, Count>>;
  ISFunction: SendEvent;
}): void =>
  sendISEventsByTime({
    ISFunction,
    ISEvents: Object.entries(currentAncillaries).map(
      ([type, { total: previousQuantity, ancillary }]) => {
        // A kind missing from the new selection counts as 0, so a bag that was in the cart is
        // reported as removed. Kinds that appear only in the new selection are not looked at.
        const quantity = ancillariesToAdd[type]?.total ?? 0;
        return createCartChangeEvent(ancillary, {
          previousQuantity,
          change: quantity - previousQuantity,
          quantity,
        });
      },
    ),
  });

export type InsuranceKind =
  | 'basicInsurance'
  | 'damageLuggage'
  | 'damageLuggagePlus'
  | 'cancelInsurance'
  | 'cancelInsurancePlus';

/** The events contain the change of each quantity, not the new quantity. */
export const sendISTravelInsuranceCartEvents = ({
  currentPassengers,
  passengersToAdd,
  ISFunction,
}: {
  currentPassengers: Partial<
    Record<InsuranceKind, Count & { ancillary: { ancillary: AncillaryProduct | null } }>
  >;
  passengersToAdd: Partial<Record<InsuranceKind, Count>>;
  ISFunction: SendEvent;
}): void => {
  const events = Object.entries(currentPassengers).map(
    ([kind, { total: previousQuantity, ancillary }]) => {
      // Going from 2 to 3 gives 1, and from 3 to 1 gives -2. This signed number is also the
      // reported quantity.
      const change = (passengersToAdd[kind as InsuranceKind]?.total ?? 0) - previousQuantity;
      return createCartChangeEvent(ancillary.ancillary, {
        previousQuantity,
        change,
        quantity: change,
      });
    },
  );
  // Unchanged kinds are dropped before the times are assigned, so the remaining events follow each
  // other without gaps.
  sendISEventsByTime({ ISFunction, ISEvents: events.filter((event) => event !== undefined) });
};

/**
 * Sends one event for each entry, with the number of its travelers as the quantity. Nothing is
 * compared with an earlier state, so a second call reports the same upgrades as added again.
 */
export const sendISUpgradeEvents = ({
  segmentAncillaries,
  ISFunction,
}: {
  segmentAncillaries: Readonly<
    Record<string, { ancillary: AncillaryProduct; travelerNames: readonly string[] }>
  >;
  ISFunction: SendEvent;
}): void =>
  sendISEventsByTime({
    ISFunction,
    ISEvents: Object.values(segmentAncillaries).map(({ ancillary, travelerNames }) => ({
      action: LABELS.ADD,
      extraBody: { cart: describeLine(ancillary, travelerNames.length) },
    })),
  });

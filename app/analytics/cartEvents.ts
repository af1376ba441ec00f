import { type BookingAncillaryOffer, productOf } from '#/models/booking/bookingOffers';
import { isPartOfWholeKit } from '#/models/booking/extraPrices';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { isHeld, type SoldProduct, typeOf } from '#/models/booking/travelerExtras';
import {
  baggageTypesArray,
  cabinUpgradeAncillaryTypesArray,
  carryOnBaggageTypeArray,
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  travelInsuranceAncillaries,
} from '#/models/cart/ancillaryTypes';
import { CART_ITEM_ACTIONS, InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import type { PersonalisationEvent } from '#/store/api/personalisationActions';

/** Tells the personalisation service; nobody waits for it. */
type Send = (event: PersonalisationEvent) => unknown;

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

/** The code under which the personalisation service knows a product: one for all bags, and so on. */
export const getISAncillaryCode = (type: string): string =>
  GROUPS.find(([, types]) => types.includes(type))?.[0] ?? type;

/** What a booking holds beside its flights, whoever has it. */
export const listExtras = (cart: BookingShoppingCartUIModel) =>
  (cart.getTravelersCollection() ?? [])
    .flatMap((traveler) =>
      traveler
        .getAncillaries()
        .filter(isHeld)
        // A kit is bought whole, at its own price, or in parts.
        .filter((extra) =>
          extra.options?.length
            ? extra.options.every(isHeld)
            : !isPartOfWholeKit(traveler, typeOf(extra) ?? ''),
        ),
    )
    .map((extra) => ({
      _id: getISAncillaryCode(typeOf(extra) ?? ''),
      price: extra.ancillary?.currency?.base,
      quantity: extra.quantity,
    }));

/** Somebody looks at a product. */
export const describeProductView = (type: string): PersonalisationEvent => ({
  action: InteractionStudioEventNames.VISTA_PRDUCTO,
  extraBody: {
    itemAction: 'View Item',
    catalog: { Product: { _id: getISAncillaryCode(type), sku: { _id: type } } },
  },
});

const describeLine = ({ type, currency }: SoldProduct, quantity: number) => ({
  singleLine: {
    Product: { _id: getISAncillaryCode(type ?? ''), quantity, price: currency?.base },
  },
});

const LABELS = {
  ADD: InteractionStudioEventNames.AGREGAR_CARRITO,
  UPDATE: InteractionStudioEventNames.ACTUALIZAR_CARRITO,
  REMOVE: InteractionStudioEventNames.REMOVER_CARRITO,
};

const getCartAction = (held: number, change: number): keyof typeof LABELS | undefined => {
  if (held <= 0) return change > 0 ? 'ADD' : undefined;
  return held + change <= 0 ? 'REMOVE' : 'UPDATE';
};

interface Change {
  /** How many the cart held before. */
  held: number;
  change: number;
  /** What the event says. */
  quantity: number;
}

const describeChange = (
  product: SoldProduct | null,
  { held, change, quantity }: Change,
): PersonalisationEvent | undefined => {
  const action = getCartAction(held, change);
  if (!action || !product) return undefined;
  return {
    action: LABELS[action],
    extraBody: { cart: describeLine(product, quantity), itemAction: CART_ITEM_ACTIONS[action] },
  };
};

/** The service takes them one after the other. */
const PACE = 1500;

/** Sends events at its pace, also once the screen is gone. An empty one keeps its place. */
export const sendISEventsByTime = ({
  ISEvents,
  ISFunction,
}: {
  ISEvents: readonly (PersonalisationEvent | undefined)[];
  ISFunction: Send;
}): void =>
  ISEvents.forEach((event, index) => {
    setTimeout(() => event && ISFunction(event), index * PACE);
  });

/** Tells how many of these travellers have the product now. */
export const sendISCartEvent = ({
  travelers,
  travelerActions: { ADD, REMOVE },
  ancillaryItem,
  ISFunction,
}: {
  travelers: readonly BookingTravelerUIModel[];
  /** How many were given it, and how many have lost it. */
  travelerActions: { ADD: number; REMOVE: number };
  ancillaryItem: BookingAncillaryOffer;
  ISFunction: Send;
}): void => {
  const held = travelers.filter((traveler) => traveler.hasAncillaryItem(ancillaryItem)).length;
  const change = ADD - REMOVE;
  const event = describeChange(productOf(ancillaryItem), {
    held,
    change,
    quantity: held + change,
  });
  if (event) ISFunction(event);
};

interface Count {
  total: number;
}

/** Tells of each kind of bag how many there are now, in place of how many there were. */
export const sendISBaggageCartEvents = ({
  currentAncillaries,
  ancillariesToAdd,
  ISFunction,
}: {
  currentAncillaries: Readonly<Record<string, Count & { ancillary: SoldProduct }>>;
  ancillariesToAdd: Readonly<Record<string, Count>>;
  ISFunction: Send;
}): void =>
  sendISEventsByTime({
    ISFunction,
    ISEvents: Object.entries(currentAncillaries).map(([type, { total: held, ancillary }]) => {
      const quantity = ancillariesToAdd[type]?.total ?? 0;
      return describeChange(ancillary, { held, change: quantity - held, quantity });
    }),
  });

export type InsuranceKind =
  | 'basicInsurance'
  | 'damageLuggage'
  | 'damageLuggagePlus'
  | 'cancelInsurance'
  | 'cancelInsurancePlus';

/** Tells of each cover how many more travellers have it, or fewer. */
export const sendISTravelInsuranceCartEvents = ({
  currentPassengers,
  passengersToAdd,
  ISFunction,
}: {
  currentPassengers: Partial<
    Record<InsuranceKind, Count & { ancillary: { ancillary: SoldProduct | null } }>
  >;
  passengersToAdd: Partial<Record<InsuranceKind, Count>>;
  ISFunction: Send;
}): void => {
  const events = Object.entries(currentPassengers).map(([kind, { total: held, ancillary }]) => {
    const change = (passengersToAdd[kind as InsuranceKind]?.total ?? 0) - held;
    return describeChange(ancillary.ancillary, { held, change, quantity: change });
  });
  sendISEventsByTime({ ISFunction, ISEvents: events.filter((event) => event !== undefined) });
};

/** Tells who gets a better cabin, flight by flight. */
export const sendISUpgradeEvents = ({
  segmentAncillaries,
  ISFunction,
}: {
  /** By the code of the flight. */
  segmentAncillaries: Readonly<
    Record<string, { ancillary: SoldProduct; travelerNames: readonly string[] }>
  >;
  ISFunction: Send;
}): void =>
  sendISEventsByTime({
    ISFunction,
    ISEvents: Object.values(segmentAncillaries).map(({ ancillary, travelerNames }) => ({
      action: LABELS.ADD,
      extraBody: { cart: describeLine(ancillary, travelerNames.length) },
    })),
  });

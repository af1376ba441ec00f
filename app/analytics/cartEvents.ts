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

/** Tells the personalisation service; nobody waits for it. */
type SendEvent = (event: PersonalizationEvent) => unknown;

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
export const getCartAncillaries = (cart: BookingShoppingCartUIModel) =>
  (cart.getTravelersCollection() ?? [])
    .flatMap((traveler) =>
      traveler
        .getAncillaries()
        .filter(isSelected)
        // A kit is bought whole, at its own price, or in parts.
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

/** Somebody looks at a product. */
export const createProductViewEvent = (type: string): PersonalizationEvent => ({
  action: InteractionStudioEventNames.VISTA_PRDUCTO,
  extraBody: {
    itemAction: 'View Item',
    catalog: { Product: { _id: getISAncillaryCode(type), sku: { _id: type } } },
  },
});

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

const getCartAction = (held: number, change: number): keyof typeof LABELS | undefined => {
  if (held <= 0) return change > 0 ? 'ADD' : undefined;
  return held + change <= 0 ? 'REMOVE' : 'UPDATE';
};

interface QuantityChange {
  /** How many the cart held before. */
  previousQuantity: number;
  change: number;
  /** What the event says. */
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

/** The service takes them one after the other. */
const EVENT_INTERVAL_MS = 1500;

/** Sends events at its pace, also once the screen is gone. An empty one keeps its place. */
export const sendISEventsByTime = ({
  ISEvents,
  ISFunction,
}: {
  ISEvents: readonly (PersonalizationEvent | undefined)[];
  ISFunction: SendEvent;
}): void =>
  ISEvents.forEach((event, index) => {
    setTimeout(() => event && ISFunction(event), index * EVENT_INTERVAL_MS);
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
  ISFunction: SendEvent;
}): void => {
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

/** Tells of each kind of bag how many there are now, in place of how many there were. */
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

/** Tells of each cover how many more travellers have it, or fewer. */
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
      const change = (passengersToAdd[kind as InsuranceKind]?.total ?? 0) - previousQuantity;
      return createCartChangeEvent(ancillary.ancillary, {
        previousQuantity,
        change,
        quantity: change,
      });
    },
  );
  sendISEventsByTime({ ISFunction, ISEvents: events.filter((event) => event !== undefined) });
};

/** Tells who gets a better cabin, flight by flight. */
export const sendISUpgradeEvents = ({
  segmentAncillaries,
  ISFunction,
}: {
  /** By the code of the flight. */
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

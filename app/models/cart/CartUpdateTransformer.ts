/*
 * Converts a cart between the API's form and the one used in the app. Reading starts in
 * `CartUpdateTransformer.fromAPIModel`, which hands the car, fare choices, travelers and upsell
 * offers to the smaller transformers and returns plain records. Writing starts from a
 * `ShoppingCart` and needs real model instances, which several steps check with `instanceof`. The
 * two directions are linked by `_ravlinJSON`: reading stores the raw JSON of segments and fares
 * there, and writing sends it back. Edits to the parsed fare or segment fields therefore don't
 * reach the API.
 */
import { PLAIN_DETAILS } from '#/models/person/plainDetails';
import { PhoneCollectionUIModel } from '#/models/trips/PhoneUIModel';
import {
  EmergencyContactTransformer,
  PhoneCollectionTransformer,
} from '#/models/trips/transformers/ContactTransformers';
import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';
import {
  SSRRemarksTransformer,
  TravelerDocumentTransformer,
} from '#/models/trips/transformers/DocumentTransformers';
import { readFields } from '#/models/trips/transformers/readFields';
import { LegFareEstimateTransformer } from '#/models/trips/transformers/SeatChoiceTransformers';
import { SegmentChoiceTransformer } from '#/models/trips/transformers/SegmentChoiceTransformers';
import { SegmentTransformer } from '#/models/trips/transformers/SegmentTransformer';
import { PassengerTracingContactTransformer } from '#/models/trips/transformers/TravelerAccountTransformers';
import { TravelerAncillaryTransformer } from '#/models/trips/transformers/TravelerAncillaryTransformers';
import { readWarnings } from '#/models/trips/transformers/WarningTransformer';
import { TravelerDocumentUIModel } from '#/models/trips/TravelerDocumentUIModel';
import type { BaseModel } from '../base/BaseModel';
import { NON_STOP } from './carriers';
import { getFingerprintSessionId } from './fingerprintSession';
import { readTravelerDetails } from './readTravelerDetails';
import { SegmentChoiceCollectionUIModel } from './segmentChoiceCollections';
import { SegmentChoiceUIModel, type SegmentChoiceRecord } from './segmentChoices';
import { ShoppingCart, type RentalCar, type ShoppingCartRecord } from './ShoppingCart';
import type {
  FareItem,
  FareUpsellCollectionRecord,
  LegFareRecord,
  SegmentCollectionRecord,
} from './shoppingCartLegs';
import type { Traveler } from './Traveler';
import { TravelerAncillary } from './travelerAncillaries';
import {
  TravelerAncillaryCollection,
  type BaseTravelerAncillaryCollection,
} from './travelerAncillaryCollections';
import type { BaseTravelerRecord } from './travelerFields';
import { PassengerTracingContactCollectionUIModel } from './travelerRecords';

export const CartCarRentalTransformer = {
  // The API nests the car inside the pick-up branch record, and this lifts its fields to the top
  // level. The branch keys come after the spread, so they replace car fields of the same name.
  // Without a car record the spread adds nothing.
  fromAPIModel: (record: BaseModel): RentalCar => ({
    ...record.requireRecord('pickUpBranch').record('car')?.toJson(),
    dropOffBranch: record.record('dropOffBranch')?.toJson(),
    pickUpBranch: record.requireRecord('pickUpBranch').record('branch')?.toJson(),
  }),
};

export const CartSegmentCollectionTransformer = {
  fromAPIModel: (record: BaseModel): SegmentCollectionRecord => {
    // One leg type becomes three flags, of which at most one is true: 'THRU' sets only `isThru`.
    // An unknown or missing type leaves all three false.
    const legType = record.get<string>('legType');
    return {
      _ravlinJSON: record.toRavlinJson(),
      isNonStop: legType === NON_STOP,
      isConnecting: legType === 'CONNECTING',
      isThru: legType === 'THRU',
      legCode: record.get<string>('legCode'),
      segments: record.collection().map(SegmentTransformer.fromAPIModel),
      totalFlightTimeInMinutes: record.get<number>('totalFlightTimeInMinutes'),
    };
  },
};

export const CartFareItemTransformer = {
  // Flattens the nested item into one record. The unit amounts are copied as they are, not
  // multiplied by `quantity`, so a caller that needs the sum for a passenger type must do that
  // itself.
  fromAPIModel: (record: BaseModel): FareItem => ({
    quantity: record.get<number>('quantity'),
    paxType: record.get<string>('item.paxType'),
    unitBase: record.get<number>('item.currency.base'),
    unitTax: record.get<number>('item.currency.totalTax'),
    unitTotal: record.get<number>('item.currency.total'),
  }),
};

export const CartLegFareTransformer = {
  fromAPIModel: (record: BaseModel): LegFareRecord => {
    // The currency record is read once and used twice over: converted whole into `currency`, and
    // again as a flat code and total. Missing tax details become an empty object, so callers can
    // go through them without a check.
    const currency = record.requireRecord('fareTotal.currency');
    return {
      ...readFields<LegFareRecord>(record, [
        'fareId',
        'fareType',
        'discounted',
        'saleStatus',
        'seatsRemaining',
      ]),
      _ravlinJSON: record.toRavlinJson(),
      currency: CartCurrencyValueTransformer.fromAPIModel(currency),
      currencyCode: currency.get<string>('currencyCode'),
      currencyTotal: currency.get<number>('total'),
      items: record.items('items').map(CartFareItemTransformer.fromAPIModel),
      taxDetails: currency.record('taxDetails')?.toJson<Record<string, number>>() ?? {},
    };
  },
};

export const CartFareChoiceTransformer = {
  // Each choice joins the segments of a leg with its fare. `CartUpdateTransformer.toAPIModel` has
  // to restore the same pairs when it writes the cart.
  fromAPIModel: (record: BaseModel) => ({
    segments: CartSegmentCollectionTransformer.fromAPIModel(record.requireRecord('segments')),
    legFare: CartLegFareTransformer.fromAPIModel(record.requireRecord('legFare')),
  }),
};

export const CartFareUpsellTransformer = {
  // Each entry wraps its fare in a `legFare` record, which is unpacked here. These fares use the
  // estimate transformer, not the one for the cart's chosen fares.
  fromAPIModel: (record: BaseModel): FareUpsellCollectionRecord => ({
    type: record.get<string>('type'),
    legFares: record
      .collection()
      .map((entry) => LegFareEstimateTransformer.fromAPIModel(entry.requireRecord('legFare'))),
  }),
};

export const CartSegmentChoiceCollectionTransformer = {
  fromAPIModel: (record: BaseModel): SegmentChoiceRecord[] =>
    record.collection().map(SegmentChoiceTransformer.fromAPIModel),

  // Accepts only the collection model. The plain array that `fromAPIModel` returns has to be
  // turned into one before it can be written, or this throws.
  toAPIModel: (choices: SegmentChoiceCollectionUIModel) => {
    if (!(choices instanceof SegmentChoiceCollectionUIModel)) {
      throw new Error('Expecting a SegmentChoiceCollection ui model.');
    }
    // Choices without a seat code, or of another class, are dropped silently. If two segments are
    // chosen and only one has a seat, one entry is sent; if neither has, the collection is sent
    // empty.
    return {
      _meta: { class: 'SegmentChoiceCollection' },
      _collection: [...choices.items.values()].flatMap((choice) =>
        choice instanceof SegmentChoiceUIModel && choice.getSeatCode()
          ? [SegmentChoiceTransformer.toAPIModel(choice)]
          : [],
      ),
    };
  },
};

export const CartTravelerAncillaryCollectionTransformer = {
  // Items with a quantity of zero, or with none given, are dropped on reading. This changes
  // positions, so an index in the API's collection may not match one in `items`.
  fromAPIModel: (record: BaseModel) => ({
    items: record
      .collection()
      .map(TravelerAncillaryTransformer.fromAPIModel)
      .filter(({ quantity = 0 }) => quantity > 0),
  }),

  // The parameter type is wider than what is accepted: any other kind of ancillary collection
  // throws.
  toAPIModel: (ancillaries: BaseTravelerAncillaryCollection) => {
    if (!(ancillaries instanceof TravelerAncillaryCollection)) {
      throw new Error('Expecting a TravelerAncillaryCollection UI model.');
    }
    // Entries that are not `TravelerAncillary` instances are skipped without an error. Quantities
    // are not checked here, so an item set to zero in the app is still sent, although reading
    // would filter it out.
    return {
      _meta: { class: 'TravelerAncillaryCollection' },
      _collection: ancillaries.items
        .toArray()
        .flatMap((item) =>
          item instanceof TravelerAncillary ? [TravelerAncillaryTransformer.toAPIModel(item)] : [],
        ),
    };
  },
};

export const CartTravelerTransformer = {
  fromAPIModel: (record: BaseModel): BaseTravelerRecord => {
    const ancillaries = record.record('ancillaries');
    const segmentChoices = record.record('segmentChoices');
    // The later spread wins, so names and the Habana restriction id read here replace any values
    // of the same name from `readTravelerDetails`.
    return {
      ...readTravelerDetails(record),
      ...readFields<BaseTravelerRecord>(record, ['firstName', 'lastName', 'restrictionsHabanaId']),
      ancillaries: ancillaries
        ? CartTravelerAncillaryCollectionTransformer.fromAPIModel(ancillaries)
        : [],
      segmentChoices: segmentChoices
        ? CartSegmentChoiceCollectionTransformer.fromAPIModel(segmentChoices)
        : [],
    };
  },

  // Passed straight to `map`, so it must not rely on `this`. The ancillaries have to be a
  // `TravelerAncillaryCollection` or the whole conversion throws, while phones, seats and the
  // travel document are written as null when they are not of their model class.
  toAPIModel: (traveler: Traveler) => {
    const { destinationAddress, emergencyContact, travelDocument, ssrRemarks } = traveler;
    const { phones, segmentChoices } = traveler;
    // Falsy plain details become null, so '' and false are both sent as null, and JSON keeps such
    // keys where it would drop undefined ones. The keys written after the spread replace plain
    // details of the same name. `specialServiceAvailable` falls back to false instead of null.
    return {
      _meta: { class: 'Traveler' },
      ...Object.fromEntries(PLAIN_DETAILS.map((name) => [name, traveler[name] || null])),
      ancillaries: CartTravelerAncillaryCollectionTransformer.toAPIModel(traveler.ancillaries),
      declinedEmergencyContact: traveler.declinedEmergencyContact || null,
      destinationAddress: isEmpty(destinationAddress) ? null : destinationAddress,
      emergencyContact: isEmpty(emergencyContact)
        ? null
        : EmergencyContactTransformer.toAPIModel(emergencyContact),
      firstName: traveler.firstName,
      id: traveler.id || null,
      lastName: traveler.lastName,
      middleName: traveler.middleName || null,
      paxType: traveler.paxType,
      passengerType: traveler.passengerType,
      phones:
        phones instanceof PhoneCollectionUIModel
          ? PhoneCollectionTransformer.toAPIModel(phones)
          : null,
      segmentChoices:
        segmentChoices instanceof SegmentChoiceCollectionUIModel
          ? CartSegmentChoiceCollectionTransformer.toAPIModel(segmentChoices)
          : null,
      ssrRemarks: ssrRemarks ? SSRRemarksTransformer.toAPIModel(ssrRemarks) : null,
      travelDocument:
        travelDocument instanceof TravelerDocumentUIModel
          ? TravelerDocumentTransformer.toAPIModel(travelDocument)
          : null,
      specialServiceAvailable: traveler.specialServiceAvailable || false,
      restrictionsHabanaId: traveler.restrictionsHabanaId,
      passengerTracingContact: writeTracingContact(traveler.passengerTracingContact),
    };
  },
};

/**
 * Accepts either a single contact or a collection and gives the transformer a collection in both
 * cases. Without a contact the result is null.
 */
function writeTracingContact(saved: Traveler['passengerTracingContact']) {
  if (!saved) return null;
  // The presence of an `items` key marks a collection, so a single contact must not have a field
  // of that name.
  const contacts = 'items' in saved ? saved : new PassengerTracingContactCollectionUIModel([saved]);
  return PassengerTracingContactTransformer.toAPIModel(contacts);
}

/**
 * Counts own enumerable keys, so a record whose values are all undefined is not empty. Null or
 * undefined would throw, which means the address and emergency contact must be objects even when
 * unset. It is called only when a traveler is written, so its place below the transformer does no
 * harm.
 */
const isEmpty = (record: object): boolean => Object.keys(record).length === 0;

export const CartUpdateTransformer = {
  // Returns a plain record, not a `ShoppingCart`, so the result can't be handed directly to
  // `toAPIModel`. Cart id, expiration time and total come from `_meta`, the rest from the record
  // itself. A missing car, total or upsell offer becomes null.
  fromAPIModel: (record: BaseModel): ShoppingCartRecord => {
    const car = record.record('car');
    const total = record.record('_meta.total.currency');
    const upsellOffers = record.record('upsellOffers');
    return {
      ...readFields<ShoppingCartRecord>(record, [
        'couponCode',
        'couponTotal',
        'discountCode',
        'discountTotal',
        'mealSelectionAllowed',
        'travelersCode',
      ]),
      car: car ? CartCarRentalTransformer.fromAPIModel(car) : null,
      cartExpirationTimeInSeconds: record.get<number>('_meta.cartExpirationTimeInSeconds'),
      currencyTotal: total ? CartCurrencyValueTransformer.fromAPIModel(total) : null,
      fareChoices: record.items('fareChoices').map(CartFareChoiceTransformer.fromAPIModel),
      id: record.get<string>('_meta.cartId'),
      travelerInfo: record.items('travelerInfo').map(CartTravelerTransformer.fromAPIModel),
      upsellOffers: upsellOffers ? CartFareUpsellTransformer.fromAPIModel(upsellOffers) : null,
      warnings: readWarnings(record),
    };
  },

  /** Fares and segments are sent back exactly as the API returned them. */
  toAPIModel: (cart: ShoppingCart) => {
    // A plain cart record would lack the methods called below, so it is refused at once with a
    // clear message.
    if (!(cart instanceof ShoppingCart)) throw new Error('Expecting a ShoppingCart ui model.');
    // Fares and segments are matched by position only: the segments at index 1 get `fares[1]`.
    // Both lists must keep the same leg order, or a leg is sent with another leg's fare. If there
    // are fewer fares than segments, `legFare` is undefined for the rest.
    const fares = cart.getSelectedFares();
    const travelers = cart.travelerInfo.toArray();
    const { upsellEvents, car, couponCode, discountCode } = cart;
    // Optional parts are spread in only when present, so an empty coupon code sends no key. The
    // traveler collection is left out when there are no travelers, but an empty `upsellEvents`
    // array is truthy and is sent as an empty collection. Of the car, only its `rateReference`
    // goes out.
    return {
      _meta: { class: 'CartUpdate' },
      fingerprintSessionId: getFingerprintSessionId(),
      travelersCode: cart.travelersCode,
      fareChoices: {
        _meta: { class: 'FareChoiceCollection' },
        _collection: cart.getSelectedSegments().map((segments, index) => ({
          _meta: { class: 'FareChoice' },
          segments: segments._ravlinJSON,
          legFare: fares[index]?._ravlinJSON,
        })),
      },
      ...(travelers.length > 0 && {
        travelerInfo: {
          _meta: { class: 'TravelerCollection' },
          _collection: travelers.map(CartTravelerTransformer.toAPIModel),
        },
      }),
      ...(upsellEvents && {
        upsellEvents: {
          _meta: { class: 'UpsellEventCollection' },
          _collection: upsellEvents.map(({ type, event }) => ({
            _meta: { class: 'UpsellEvent' },
            type,
            event,
          })),
        },
      }),
      ...(car && { car: car.rateReference }),
      ...(couponCode && { couponCode }),
      ...(discountCode && { discountCode }),
    };
  },
};

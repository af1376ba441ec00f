/*
 * Turns seat, extra and baggage actions into shopping events. Most handlers first build one
 * CheckInAncillary and ask it for the parameters of each event, so that all events of an action
 * describe the same product. The impression sent when seat selection opens is the exception and
 * builds its product inline.
 */
import { ANCILLARY_CATEGORY } from '#/models/cart/ancillaryTypes';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { CartAncillaryTransformer } from '#/models/trips/transformers/AncillaryOfferTransformers';
import type { RootState } from '#/store/asyncActions';

import { CheckInAncillary } from '../CheckInAncillary';
import type { EventMap } from '../eventMap';
import { getCurrencyCode, getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { ENGAGEMENT, EVENTS } = Tracking;

const REGULAR_SEAT = 'Regular Seat';

/**
 * The seat may have no choice, or one without a type or currency, hence the checks with in. An
 * untyped seat is named 'Regular Seat' while its type stays undefined, so callers can still tell
 * the two cases apart.
 */
const describeSeat = ({ code, choice }: SeatUIModel) => {
  const type = choice && 'type' in choice ? choice.type : undefined;
  const currency = choice && 'currency' in choice ? choice.currency : undefined;
  return { code, type, name: type || REGULAR_SEAT, currency };
};

/**
 * The seat code serves as both id and position. The variant gets the raw type, so a regular seat
 * has a name but no variant. A total of 25 becomes '25', while a zero or missing total is passed
 * on without conversion.
 */
const toSeatProduct = (state: RootState, seat: SeatUIModel): CheckInAncillary => {
  const { code, type, name, currency } = describeSeat(seat);
  return new CheckInAncillary({
    storefront: getStorefront(state),
    id: code,
    name,
    currencyCode: currency?.currencyCode,
    price: currency?.total && String(currency.total),
    category: ANCILLARY_CATEGORY.SEAT,
    variant: type,
    quantity: 1,
    position: code,
  });
};

/**
 * The price and name come from the API form of the extra, but the variant is the headline of the
 * UI model. The details are spread last and supply the quantity, plus a position if there is one.
 */
const toAncillaryProduct = (
  state: RootState,
  extra: AncillaryUIModel,
  details: { quantity: number; position?: number },
): CheckInAncillary => {
  const { type, commercialName, currency } = CartAncillaryTransformer.toAPIModel(extra);
  return new CheckInAncillary({
    storefront: getStorefront(state),
    id: type,
    name: commercialName,
    currencyCode: currency?.currencyCode,
    price: currency?.total,
    category: ANCILLARY_CATEGORY.MISC,
    variant: extra.headline,
    ...details,
  });
};

const actionsMap = {
  // The currency code comes from the state, not from the seat. A seat without a price is reported
  // as '0', so the price is always text here.
  INITIALIZE_MOBILE_SEAT_SELECTION: (state, { seatModel, avoidTracking }) => {
    if (avoidTracking) return;
    const { code, name, currency } = describeSeat(seatModel);
    trackEvent(ENGAGEMENT.IMPRESSION_SEAT, EVENTS.PRODUCT_IMPRESSION, {
      ecommerce: {
        currencyCode: getCurrencyCode(state),
        impressions: [
          {
            brand: 'Norvane',
            category: ANCILLARY_CATEGORY.SEAT,
            id: code,
            name,
            position: code,
            price: String(currency?.total ?? 0),
            variant: 'NA',
            list: 'Results',
          },
        ],
      },
    });
  },
  // One seat product feeds all three events, which share the SAVE_SEAT name and differ in event
  // and parameters.
  SAVE_SEAT: (state, { seatModel }) => {
    const seat = toSeatProduct(state, seatModel);
    trackEvent(ENGAGEMENT.SAVE_SEAT, EVENTS.ADD_TO_CART, seat.getAddToCart());
    trackEvent(ENGAGEMENT.SAVE_SEAT, EVENTS.PRODUCT_CLICK, seat.getProductClick());
    trackEvent(ENGAGEMENT.SAVE_SEAT, EVENTS.PRODUCT_IMPRESSION, seat.getProductImpression());
  },

  ANCILLARY_ADD: (state, { payload }) => {
    const extra = toAncillaryProduct(state, payload, { quantity: 1, position: 1 });
    trackEvent(ENGAGEMENT.ANCILLARY_ADD, EVENTS.ADD_TO_CART, extra.getAddToCart());
    trackEvent(ENGAGEMENT.ANCILLARY_ADD, EVENTS.PRODUCT_IMPRESSION, extra.getProductImpression());
    trackEvent(ENGAGEMENT.ANCILLARY_ADD, EVENTS.PRODUCT_CLICK, extra.getProductClick());
  },
  // A removal uses the same first name and the same parameter builder as an addition. What sets it
  // apart is the REMOVE_FROM_CART event and the quantity of 0.
  REMOVE_ANCILLARY_ITEM: (state, { payload }) => {
    const extra = toAncillaryProduct(state, payload, { quantity: 0 });
    trackEvent(ENGAGEMENT.ANCILLARY_ADD, EVENTS.REMOVE_FROM_CART, extra.getAddToCart());
  },

  BAGGAGE_SELECTED: (state, { payload: { clicked, ecommerce } }) => {
    // Only the first product is read, and it must exist: destructuring undefined would throw
    // before any event is sent.
    const { id, name, variant, price, currencyCode, position } = ecommerce.click.products[0];
    const bag = new CheckInAncillary({
      storefront: getStorefront(state),
      id,
      name,
      variant,
      price,
      currencyCode,
      position,
      category: ANCILLARY_CATEGORY.BAG,
      quantity: 1,
    });
    trackEvent(ENGAGEMENT.BAGGAGE_SELECTED, EVENTS.ADD_TO_CART, bag.getAddToCart());
    // The bag is always reported as added, but the click and impression events follow only for a
    // real click.
    if (!clicked) return;
    trackEvent(ENGAGEMENT.BAGGAGE_SELECTED, EVENTS.PRODUCT_CLICK, bag.getProductClick());
    trackEvent(ENGAGEMENT.BAGGAGE_SELECTED, EVENTS.PRODUCT_IMPRESSION, bag.getProductImpression());
  },
} satisfies EventMap;

export default actionsMap;

/*
 * Reports the start of checkout and the products paid for during check-in. Checkout sends one
 * event with totals over the extras in the state. A successful payment sends either one event for
 * a cabin upgrade or one per purchased row, and both paths take their common fields from
 * describePayment.
 */
import { parsePassengerCounts } from '#/models/booking/searchCodes';
import type { RootState } from '#/store/asyncActions';

import type { EventMap } from '../eventMap';
import { getPurchaseObjects, type PaidOrder } from '../paidProducts';
import {
  getAncillariesByCode,
  getCurrencyCode,
  getEcommerceObject,
  getReservation,
} from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';
import {
  getPassengersHash,
  getStandardizePurchaseOrderFlightType,
  transformTime,
} from '../tripParameters';

const { EVENTS } = Tracking;

const NOT_AVAILABLE = 'N/A';
const DEFAULT_CURRENCY = 'USD';
const DEFAULT_CARD = 'AMEX';

/**
 * The time part is computed on every call, so events that belong together must share one result
 * instead of calling this again.
 */
const toTransactionId = (pnrCode: string): string => `${pnrCode}-${transformTime()}`;

/**
 * Looks at the first payment only. Without a card type, the name is the part of the class before
 * 'Summary', so 'CashSummary' gives 'Cash'. With neither, the default card is used.
 */
const getCardName = ({ paymentSummary }: PaidOrder['result']): string => {
  const payment = paymentSummary?.[0];
  if (payment && 'cardType' in payment && payment.cardType) return payment.cardType;
  return payment?.class?.split('Summary')[0] ?? DEFAULT_CARD;
};

/**
 * The currency is that of the first cart in the reservation, with 'USD' as fallback. The
 * storefront comes from the order and not from the state.
 */
const describePayment = (state: RootState, { purchaseOrder, result, storefront }: PaidOrder) => ({
  pnr: purchaseOrder.pnrCode,
  quantity: 1,
  currency:
    getReservation(state)?.carts.getAllCarts()[0]?.currencyTotal.currencyCode ?? DEFAULT_CURRENCY,
  cardName: getCardName(result),
  affiliation: purchaseOrder.flow,
  route: getEcommerceObject(state).checkinRoute,
  isSavedCC: purchaseOrder.isSavedCC ?? NOT_AVAILABLE,
  flightType: getStandardizePurchaseOrderFlightType(purchaseOrder.flightType),
  passengers: getPassengersHash(parsePassengerCounts(purchaseOrder.passengers)),
  familyFare: purchaseOrder.familyFare,
  transaction_id: toTransactionId(purchaseOrder.pnrCode),
  storefront,
});

const trackPurchase = (parameters: Readonly<Record<string, unknown>>): void =>
  trackEvent(EVENTS.PAYMENT_FORM, EVENTS.PRODUCT_PURCHASE, parameters);

/** A cabin upgrade is one product for all travelers. */
const trackUpgrade = (state: RootState, order: PaidOrder): void => {
  const { currencyCode, total } = order.purchaseOrder.paymentInfo[0]?.paymentAmount ?? {};
  // A missing payment amount and a total of zero both end here, so a free upgrade is not reported.
  if (!total) return;
  const travelers = order.result.cart.getTravelerArray();
  const documents = travelers.flatMap((traveler) =>
    traveler.getAncillaries().flatMap((item) => ('emd' in item && item.emd ? [item.emd] : [])),
  );
  // The common fields are spread first so that the quantity and currency below replace them. A
  // total of 300 for 3 travelers gives a value of 300, a quantity of 3 and a price of '100'.
  trackPurchase({
    ...describePayment(state, order),
    quantity: travelers.length,
    currency: currencyCode,
    value: total,
    productName: 'Upgrade',
    price: String(total / travelers.length),
    emd: documents.join('|'),
  });
};

const actionsMap = {
  /** Counts only the first ancillary of each kind, and a free one as 1. */
  CHECKOUT_PROCESS: (state, { payload }) => {
    // The assertion relies on each code having at least one ancillary in its list.
    const extras = Object.values(getAncillariesByCode(state)).map(([first]) => first!);
    trackEvent(EVENTS.CHECKOUT, EVENTS.CHECKOUT, {
      quantity: extras.reduce((sum, { quantity }) => sum + quantity, 0),
      currency: getCurrencyCode(state),
      value: extras.reduce((sum, { total }) => sum + (total || 1), 0),
      isSavedCC: payload.isSavedCC ?? NOT_AVAILABLE,
      cardName: payload.formOfPayment,
      flujo: payload.flow,
      flightType: payload.flight_type,
      route: `${payload.origin}|${payload.destination}`,
      passengers: payload.travelersCode,
      familyFare: payload.service_class,
      url_value: payload.url_value,
      transaction_id: toTransactionId(payload.pnrCode),
    });
  },

  SUBMIT_PAYMENT_SUCCESS: (state, { result, ...orderDetails }) => {
    // Only a result with a paid part is reported; any other result sends nothing.
    if (!('paid' in result)) return;
    const order = { ...orderDetails, result: result.paid };
    // Upgrades are handled before the check for an empty collection, so they are reported even
    // when no reservation is stored.
    if (order.purchaseOrder.operation === 'UPGRADE') {
      trackUpgrade(state, order);
      return;
    }
    if (state.pnr.pnrCollection.isEmpty()) return;
    // Built once before the loop so that all rows share one transaction id. In the loop it is
    // spread last, so its fields win over those of the row and each row is sent with a quantity of
    // 1.
    const payment = describePayment(state, order);
    for (const row of getPurchaseObjects(state, order)) trackPurchase({ ...row, ...payment });
  },
} satisfies EventMap;

export default actionsMap;

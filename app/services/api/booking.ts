import { AmenitiesCollectionTransformer, type AmenitiesModel } from '#/models/booking/amenities';
import { AncillaryOfferCollectionTransformer } from '#/models/booking/ancillaryOfferTransformers';
import { AncillaryOfferCollectionUIModel } from '#/models/booking/bookingOffers';
import {
  BookingPurchaseOrder,
  type CardPayment,
  type CashPaymentFee,
  type PaymentMethod,
} from '#/models/booking/BookingPurchaseOrder';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { DetailedFaresTransformer } from '#/models/booking/DetailedFaresTransformer';
import { FormOfPaymentCollection } from '#/models/booking/bookingFormsOfPayment';
import {
  type BookingPurchase,
  FareRulesTransformer,
  PurchaseOrderTransformer,
} from '#/models/booking/PurchaseOrderTransformer';
import { ShoppingCartTransformer } from '#/models/booking/ShoppingCartTransformer';
import { toCartRecord } from '#/models/booking/toCartRecord';
import { runExclusive } from '#/platform/runExclusive';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { PAYMENT_TIMEOUT_MS } from '../http';
import { RavlinManager } from '../ravlin/RavlinManager';
import { getBookingRequestsHeaders, getDataEditionHeaders } from './memberHeaders';

const { V2 } = ApiVersionEnum;
const { BOOKING } = ServiceTypeEnum;
const posCode = 'BOOKING-MOBILE';

export const createBookingShoppingCart = (storeCode: string) =>
  RavlinManager.post(
    V2,
    BOOKING,
    'shoppingCartCollection',
    { params: { storeCode, posCode }, headers: getBookingRequestsHeaders() },
    {},
    ShoppingCartTransformer.fromAPIModel,
  );

const cartOptions = (storeCode: string, language: string, cart: BookingShoppingCartUIModel) => ({
  params: { cartId: cart.getCartId(), storeCode, language, posCode },
  headers: getBookingRequestsHeaders(),
});

export const updateBookingShoppingCart = (
  storeCode: string,
  language: string,
  cart: BookingShoppingCartUIModel,
) =>
  runExclusive(cart.getCartId(), () =>
    RavlinManager.put(
      V2,
      BOOKING,
      'shoppingCart',
      cartOptions(storeCode, language, cart),
      ShoppingCartTransformer.toAPIModel(cart),
      ShoppingCartTransformer.fromAPIModel,
    ),
  );

export const retrieveBookingShoppingCart = (
  storeCode: string,
  language: string,
  cart: BookingShoppingCartUIModel,
) =>
  RavlinManager.get(
    V2,
    BOOKING,
    'shoppingCart',
    cartOptions(storeCode, language, cart),
    ShoppingCartTransformer.fromAPIModel,
  );

/**
 * Returns the flights and fares of all legs. After the selection of a leg, `fareId` and `fareType`
 * are those of its fare, because the fares of the next leg may depend on it.
 */
export interface DetailedFaresSearch {
  multiCity: boolean;
  cityPairDateCodes: string;
  travelersCode: string;
  storeCode: string;
  couponCode?: string | null;
  discountCode?: string | null;
  cartId: string;
  /** The fare that the user has selected for the previous leg. */
  fareId?: string | number | null;
  fareType?: string | null;
  /** Number of the leg, from 1. */
  leg?: number;
}

export const searchDetailedFares = ({ fareId, fareType, ...search }: DetailedFaresSearch) =>
  RavlinManager.get(
    V2,
    BOOKING,
    'detailedFares',
    {
      params: {
        ...search,
        posCode,
        fareId: fareId ?? 0,
        fareType: fareType ?? '',
        isSDC: false,
      },
    },
    DetailedFaresTransformer.fromAPIModel,
  );

export const getBookingAncillaries = (storeCode: string, cartId: string, language: string) =>
  RavlinManager.get(
    V2,
    BOOKING,
    'ancillaries',
    { params: { storeCode, cartId, posCode: 'WEB', language } },
    (record) =>
      AncillaryOfferCollectionTransformer.fromAPIModel(record) ??
      new AncillaryOfferCollectionUIModel(),
  );

export const getBookingPaymentMethods = (storeCode: string, cartId: string) =>
  RavlinManager.get(
    V2,
    BOOKING,
    'formsOfPayment',
    { params: { cartId, storeCode, posCode: 'MYB-MOBILE' } },
    FormOfPaymentCollection.fromAPIModel,
  );

export interface BookingPayment {
  currentTotal: number;
  model: BookingShoppingCartUIModel;
  currency: string;
  paymentInfo: CardPayment | CashPaymentFee;
  paymentType: PaymentMethod;
}

/**
 * Pays for the booking. The response contains the reservation code. If it lacks the cart or its
 * price, the confirmation shows what was ordered.
 */
export const submitBookingPayment = (
  storeCode: string,
  language: string,
  { model, ...payment }: BookingPayment,
  userToken?: string | null,
) => {
  const { paymentInfo } = payment;
  const order = new BookingPurchaseOrder({
    ...payment,
    shoppingCartModel: model,
    installments: 'installments' in paymentInfo ? paymentInfo.installments : undefined,
  });
  return RavlinManager.post(
    V2,
    BOOKING,
    'purchaseOrder',
    {
      params: { storeCode, posCode, language },
      headers: getDataEditionHeaders(userToken),
      timeoutMs: PAYMENT_TIMEOUT_MS,
    },
    PurchaseOrderTransformer.toAPIModel(order),
    (record): BookingPurchase => {
      const purchase = PurchaseOrderTransformer.fromAPIModel(record);
      if (record.get('cart._meta.total.currency.total') !== undefined) return purchase;
      const ordered = toCartRecord(model);
      const cart = { ...ordered, ...(purchase.cart as object), _meta: ordered._meta };
      return { ...purchase, cart };
    },
  );
};

export const getFareRules = (storeCode: string, cartId: string, language: string) =>
  RavlinManager.get(
    V2,
    BOOKING,
    'fareRules',
    { params: { cartId, storeCode, language, posCode } },
    FareRulesTransformer.fromAPIModel,
  );

/**
 * Returns what each segment of a leg offers on board. `flightCode` contains the flight codes of all
 * segments, joined by dots.
 */
export const getAmenities = (
  language: string,
  flightCode: string,
): Promise<readonly AmenitiesModel[]> =>
  RavlinManager.get(
    V2,
    BOOKING,
    'amenities',
    { params: { language, flightCode } },
    (record) => AmenitiesCollectionTransformer.fromAPIModel(record).getCollection() ?? [],
  );

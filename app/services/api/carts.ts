import { CartUpdateTransformer } from '#/models/cart/CartUpdateTransformer';
import { ShoppingCart } from '#/models/cart/ShoppingCart';
import type { BaseModel } from '#/models/base/BaseModel';
import { CartPNR } from '#/models/cart/CartPNR';
import { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { type OrderResponse, createOrderResponseReader } from '#/models/cart/orderResponse';
import { readCheckInConfirmation, readManageConfirmation } from '#/models/cart/readConfirmation';
import { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';
import { CartAncillaryOfferCollectionTransformer } from '#/models/trips/transformers/AncillaryOfferTransformers';
import { CartPNRTransformer } from '#/models/trips/transformers/CartPNRTransformer';
import {
  CartFormOfPaymentCollectionTransformer,
  FormOfPaymentCollectionUIModel,
} from '#/models/cart/formsOfPayment';
import { CartPurchaseOrderTransformer } from '#/models/cart/CartPurchaseOrderTransformer';
import { type PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import { SeatmapCollectionTransformer } from '#/models/cart/SeatmapTransformers';
import { runExclusive } from '#/platform/runExclusive';

import { ApiRepository } from '../ApiRepository';
import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { PAYMENT_TIMEOUT_MS } from '../http';
import { RavlinManager } from '../ravlin/RavlinManager';
import { getDataEditionHeaders } from './memberHeaders';

const { V2 } = ApiVersionEnum;
const { BOOKING, GLOBAL } = ServiceTypeEnum;
const { BOOK, CHECKIN, MANAGE } = OPERATION_TYPES;

const seatmapRequest = (operation: OperationType) => {
  if (operation === CHECKIN) return [GLOBAL, 'checkinSeatmaps', 'CHECKIN-MOBILE'] as const;
  if (operation === MANAGE) return [GLOBAL, 'manageSeatmaps', 'MYB-MOBILE'] as const;
  return [BOOKING, 'seatmaps', operation === BOOK ? 'BOOKING-MOBILE' : 'MOBILE'] as const;
};

export const getSeatmap = (storeCode: string, cartId: string, operation: OperationType) => {
  const [serviceType, endpoint, posCode] = seatmapRequest(operation);
  return RavlinManager.get(
    V2,
    serviceType,
    endpoint,
    { params: { cartId, storeCode, posCode } },
    (record) => new SeatmapCollectionUIModel(SeatmapCollectionTransformer.fromAPIModel(record)),
  );
};

const ancillaryRequest = (operation: OperationType) => {
  if (operation === BOOK) return [BOOKING, 'ancillaries', 'WEB'] as const;
  if (operation === MANAGE) return [GLOBAL, 'manageAncillaries', 'MYB-MOBILE'] as const;
  return [GLOBAL, 'checkinAncillaries', 'CHECKIN-MOBILE'] as const;
};

export const getAncillaries = (
  storeCode: string,
  cartId: string,
  operation: OperationType,
  language: string,
) => {
  const [serviceType, endpoint, posCode] = ancillaryRequest(operation);
  return RavlinManager.get(
    V2,
    serviceType,
    endpoint,
    { params: { storeCode, cartId, posCode, language } },
    (record) =>
      new AncillaryOfferCollectionUIModel(
        CartAncillaryOfferCollectionTransformer.fromAPIModel(record),
      ),
  );
};

export const getChubbAncillaries = async (
  store: string,
  pos: string,
  cartId: string,
  stateCode?: string,
): Promise<unknown[]> => {
  const offers = await ApiRepository.get({
    endpoint: pos === 'MYB-MOBILE' ? 'manageAncillariesChubb' : 'checkinAncillariesChubb',
    params: { store, cartId, pos, stateCode },
  });
  return Array.isArray(offers) ? offers : [];
};

const formsOfPaymentRequest = (operation: OperationType) => {
  if (operation === CHECKIN) return [GLOBAL, 'checkinFormsOfPayment', 'CHECKIN-MOBILE'] as const;
  if (operation === MANAGE) return [GLOBAL, 'manageFormsOfPayment', 'MYB-MOBILE'] as const;
  return [BOOKING, 'formsOfPayment', 'MYB-MOBILE'] as const;
};

export const getFormsOfPayment = (
  storeCode: string,
  cartId: string,
  operation: OperationType = BOOK,
) => {
  const [serviceType, endpoint, posCode] = formsOfPaymentRequest(operation);
  return RavlinManager.get(
    V2,
    serviceType,
    endpoint,
    { params: { cartId, storeCode, posCode } },
    (record) =>
      new FormOfPaymentCollectionUIModel(
        CartFormOfPaymentCollectionTransformer.fromAPIModel(record),
      ),
  );
};

const throwInvalidCart = (cart: unknown): never => {
  throw new Error(`Cart instance is invalid: ${String(cart)}`);
};

const legCartEndpoint = (cart: CartPNR, passengerSelect: boolean) => {
  if (cart.type === MANAGE) return 'manageShoppingCart';
  return cart.seamlessCheckin && passengerSelect ? 'checkinPassengerSelect' : 'checkinShoppingCart';
};

const cartOptions = (language: string, storeCode: string, cart: CartPNR | ShoppingCart) => {
  const type = cart instanceof CartPNR ? cart.type : undefined;
  const posCodeOfType = type === CHECKIN ? 'CHECKIN-MOBILE' : 'MYB-MOBILE';
  const posCode = type ? posCodeOfType : cart.typeBackup || 'MYB-MOBILE';
  return { params: { storeCode, posCode, cartId: cart.id, language } };
};

/**
 * Reads the response to a save. It lacks what only the device knows, so that is copied from the
 * cart that was sent.
 */
const parseSavedCart =
  (sent: CartPNR, type: CartPNR['type']) =>
  (record: BaseModel): CartPNR =>
    CartPNR.create({ ...CartPNRTransformer.fromAPIModel(record), type }).preserveSharedFlags(sent);

export async function saveShoppingCart<Cart extends CartPNR | ShoppingCart>(
  language: string,
  storeCode: string,
  cart: Cart,
  passengerSelect?: boolean,
): Promise<Cart>;
export async function saveShoppingCart(
  language: string,
  storeCode: string,
  cart: CartPNR | ShoppingCart,
  passengerSelect = false,
): Promise<CartPNR | ShoppingCart> {
  if (cart instanceof ShoppingCart) {
    return RavlinManager.put(
      V2,
      BOOKING,
      'shoppingCart',
      cartOptions(language, storeCode, cart),
      CartUpdateTransformer.toAPIModel(cart),
      (record) => ShoppingCart.create(CartUpdateTransformer.fromAPIModel(record)),
    );
  }
  if (!(cart instanceof CartPNR)) return throwInvalidCart(cart);
  return runExclusive(cart.id, () =>
    RavlinManager.put(
      V2,
      GLOBAL,
      legCartEndpoint(cart, passengerSelect),
      cartOptions(language, storeCode, cart),
      CartPNRTransformer.toAPIModel(cart),
      parseSavedCart(cart, cart.type),
    ),
  );
}

export const manageAddBagByBenefit = async (
  storeCode: string,
  language: string,
  cart: CartPNR,
): Promise<CartPNR> => {
  if (!(cart instanceof CartPNR)) throwInvalidCart(cart);
  return runExclusive(cart.id, () =>
    RavlinManager.put(
      V2,
      GLOBAL,
      'manageBagBenefit',
      { params: { cartId: cart.id, storeCode, posCode: 'MYB-MOBILE', language } },
      CartPNRTransformer.toAPIModel(cart),
      parseSavedCart(cart, MANAGE),
    ),
  );
};

/** Sends the member's token, because only the member may use the saved cards. */
const submitPayment =
  <Confirmation extends PaymentConfirmation>(
    endpoint: 'checkinPurchaseOrder' | 'managePurchaseOrder',
    posCode: string,
    read: (record: BaseModel) => Confirmation,
  ) =>
  (
    storeCode: string,
    language: string,
    purchaseOrder: PurchaseOrderUIModel,
    userToken?: string,
  ): Promise<OrderResponse<Confirmation>> =>
    RavlinManager.post(
      V2,
      GLOBAL,
      endpoint,
      {
        params: {
          language,
          storeCode,
          posCode,
          checksIn: purchaseOrder.isPurchaseOnly ? false : undefined,
        },
        headers: getDataEditionHeaders(userToken),
        timeoutMs: PAYMENT_TIMEOUT_MS,
      },
      CartPurchaseOrderTransformer.toAPIModel(purchaseOrder),
      createOrderResponseReader(read),
    );

export const submitPaymentCheckIn = submitPayment(
  'checkinPurchaseOrder',
  'CHECKIN-MOBILE',
  readCheckInConfirmation,
);

export const submitPaymentManage = submitPayment(
  'managePurchaseOrder',
  'MYB-MOBILE',
  readManageConfirmation,
);

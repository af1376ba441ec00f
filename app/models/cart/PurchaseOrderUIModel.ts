import { routeCodes, urlCyC } from '#/config/website/siteUrls';
import type { CurrencyValue } from '../base/CurrencyValueUIModel';
import type { FormOfPaymentCollectionUIModel } from './formsOfPayment';
import type { OperationType } from './operationTypes';
import {
  CREDIT_CARD_SOURCE,
  PAYMENT_REQUEST_CLASSES,
  type CreditCardSource,
  type PaymentRequestClass,
} from './paymentClasses';
import {
  CreditCardPaymentRequestUIModel,
  MCOPaymentRequestUIModel,
  PaypalPaymentRequestUIModel,
  RemotePaymentRequestUIModel,
  SavedCreditCardPaymentRequestUIModel,
  ThreeDSPaymentRequestUIModel,
  UATPPaymentRequestUIModel,
  VisaCheckoutPaymentRequestUIModel,
  type GiftCardInfo,
  type NewCardInfo,
  type PayableCart,
  type PaymentRequest,
  type SavedCardInfo,
  type TransactionInfo,
} from './paymentRequests';
import { type OrderedCart, type OrderPoints, getOrderPoints } from './orderPoints';
import type { RoutePurchases } from './purchaseLines';
import { getPurchasesInCart } from './purchases';

export interface PaymentInfo {
  paymentType: PaymentRequestClass;
  creditCardSource?: CreditCardSource;
  creditCardInfo?: NewCardInfo & SavedCardInfo;
  giftCardInfo?: GiftCardInfo;
  paypalInfo?: TransactionInfo;
  '3DSInfo'?: TransactionInfo;
  visaCheckoutInfo?: { callId?: string; cvv?: string };
}

interface PurchaseOrderInput {
  shoppingCartModel: PayableCart & OrderedCart & { readonly currencyTotal: CurrencyValue };
  paymentInfo?: PaymentInfo | null;
  formsOfPaymentCollectionModel?: FormOfPaymentCollectionUIModel;
  operation?: OperationType;
  storefront?: string;
  language?: string;
  travelersCode?: string;
  cityPairDateCodes?: string;
  pnrCode?: string;
  retryCount?: number;
  flightType?: string;
  isReviewAndPay?: boolean;
  isPurchaseOnly?: boolean;
}

const WITH_LIMITED_RETRIES: readonly string[] = [
  PAYMENT_REQUEST_CLASSES.MCO,
  PAYMENT_REQUEST_CLASSES.UATP,
  PAYMENT_REQUEST_CLASSES.CREDIT,
];

/**
 * An order that pays for a cart of check-in or manage booking. It contains card numbers: pass the
 * complete order only to the request, never to an action, a log or the store.
 */
export class PurchaseOrderUIModel {
  readonly cartId: string | null;
  /** The leg to check in for. */
  readonly legCode?: string;
  readonly paymentInfo: readonly PaymentRequest[];
  readonly operation?: OperationType;
  readonly pnrCode: string;
  readonly currencyTotal: CurrencyValue;
  readonly points: OrderPoints;
  readonly purchases: readonly RoutePurchases[];
  private retryCount: number;
  /**
   * True if the order charges money. The payment screen then shows by itself that a failed payment
   * may have been charged.
   */
  readonly isReviewAndPay: boolean;
  /**
   * The order must not check in any traveler. Sent as the query parameter checksIn=false, which
   * some servers ignore.
   */
  readonly isPurchaseOnly: boolean;
  readonly isVisaCheckout?: true;
  readonly '3DSRedirectURL': string;
  readonly isSavedCC?: string;
  readonly cardName?: string;
  readonly flightType?: string;
  readonly passengers?: string;
  readonly familyFare = 'N/A';

  constructor(input: PurchaseOrderInput) {
    const { shoppingCartModel: cart, paymentInfo } = input;
    this.cartId = cart.id;
    this.legCode = cart.legCode;
    this.paymentInfo = PurchaseOrderUIModel.transformPaymentInfo(
      paymentInfo,
      cart,
      input.formsOfPaymentCollectionModel,
    );
    this.currencyTotal = cart.currencyTotal;
    this.points = getOrderPoints(cart);
    this.purchases = getPurchasesInCart(cart.getTravelerArray());
    this.operation = input.operation;
    this.pnrCode = input.pnrCode ?? '';
    this.retryCount = input.retryCount ?? 0;
    this.isReviewAndPay = input.isReviewAndPay ?? false;
    this.isPurchaseOnly = input.isPurchaseOnly ?? false;
    if (
      this.paymentInfo.some((request) => request.class === PAYMENT_REQUEST_CLASSES.VISA_CHECKOUT)
    ) {
      this.isVisaCheckout = true;
    }
    this['3DSRedirectURL'] = this.get3DSRedirectURL(
      input.storefront,
      input.language,
      input.cityPairDateCodes,
      input.travelersCode,
    );
    if (paymentInfo) {
      const isSaved = paymentInfo.creditCardSource === CREDIT_CARD_SOURCE.SAVED;
      this.isSavedCC = isSaved ? 'Card Saved' : 'Card Not Saved';
      this.cardName = (paymentInfo.creditCardInfo ?? paymentInfo.giftCardInfo)?.cardType;
    }
    this.flightType = input.flightType;
    this.passengers = cart.travelersCode;
  }

  getRetryCount(): number {
    return this.retryCount;
  }

  hasLimitedRetries(): boolean {
    return WITH_LIMITED_RETRIES.includes(this.paymentInfo[0]?.class ?? '');
  }

  get3DSRedirectURL(
    storefront?: string,
    language?: string,
    itineraryCode?: string,
    travelersCode?: string,
  ): string {
    return urlCyC(storefront, language, routeCodes['3DS_REROUTE'], {
      cart: this.cartId,
      itinerary: itineraryCode,
      travelers: travelersCode,
      '3ds-success': 'true',
    });
  }

  static transformPaymentInfo(
    info: PaymentInfo | null | undefined,
    cart: PayableCart,
    formsOfPayment?: FormOfPaymentCollectionUIModel,
  ): PaymentRequest[] {
    return info ? [createPaymentRequest(info, cart, formsOfPayment)] : [];
  }
}

function createPaymentRequest(
  info: PaymentInfo,
  cart: PayableCart,
  formsOfPayment?: FormOfPaymentCollectionUIModel,
): PaymentRequest {
  switch (info.paymentType) {
    case PAYMENT_REQUEST_CLASSES.CREDIT:
      return info.creditCardSource === CREDIT_CARD_SOURCE.SAVED
        ? new SavedCreditCardPaymentRequestUIModel(cart, info.creditCardInfo)
        : new CreditCardPaymentRequestUIModel(cart, info.creditCardInfo, formsOfPayment);
    case PAYMENT_REQUEST_CLASSES.MCO:
      return new MCOPaymentRequestUIModel(info.giftCardInfo);
    case PAYMENT_REQUEST_CLASSES.UATP:
      return new UATPPaymentRequestUIModel(info.giftCardInfo);
    case PAYMENT_REQUEST_CLASSES.PAYPAL:
      return new PaypalPaymentRequestUIModel(info.paypalInfo);
    case PAYMENT_REQUEST_CLASSES.REMOTE:
      return new RemotePaymentRequestUIModel(cart);
    case PAYMENT_REQUEST_CLASSES['3DS']:
      return new ThreeDSPaymentRequestUIModel(info['3DSInfo']);
    case PAYMENT_REQUEST_CLASSES.VISA_CHECKOUT:
      return new VisaCheckoutPaymentRequestUIModel(info.visaCheckoutInfo);
    default:
      // Only the type: the rest of the information contains card numbers.
      throw new Error(`Unrecognized payment information: ${String(info.paymentType)}`);
  }
}

import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { AncillaryItem } from '#/models/cart/ancillaryItems';
import type { BaseTraveler, TravelerSeat } from '#/models/cart/BaseTraveler';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import type { OrderResponse } from '#/models/cart/orderResponse';
import type { RootState } from '#/store/asyncActions';

export interface PaidOrder {
  purchaseOrder: {
    pnrCode: string;
    operation?: string;
    flightType?: string;
    passengers?: string;
    paymentInfo: readonly { paymentAmount?: CurrencyValue }[];
    isSavedCC?: string;
    familyFare?: string;
    flow: string;
  };
  result: PaymentConfirmation;
  storefront: string;
}

export interface OrderWithResponse extends Omit<PaidOrder, 'result'> {
  result: OrderResponse;
}

const toRow = (productName: string | undefined, price: CurrencyValue, emd: unknown) => ({
  productName: String(productName),
  price: String((price.base ?? 0) + (price.totalTax ?? 0)),
  value: price.total ?? 0,
  quantity: 1,
  ...(emd ? { emd } : {}),
});

const toSeatRow = ({ seatChoice, emd }: TravelerSeat) => {
  if (!seatChoice || !('currency' in seatChoice)) return [];
  const type = 'type' in seatChoice ? seatChoice.type : undefined;
  return [toRow(type ?? seatChoice.seatUpgradeType, seatChoice.currency, emd)];
};

const PRODUCT_NAME_OVERRIDES: Readonly<Record<string, string | undefined>> = {
  'CARGO COMPLEMENTARIO': 'Cargo Administrativo',
};

const toAncillaryRow = (item: AncillaryItem) => {
  const { ancillary } = item;
  if (!ancillary?.currency) return [];
  const { commercialName = ancillary.type } = ancillary._ravlinJSON;
  const emd = 'emd' in item ? item.emd : undefined;
  return [
    toRow(PRODUCT_NAME_OVERRIDES[commercialName ?? ''] ?? commercialName, ancillary.currency, emd),
  ];
};

export const getPurchaseObjects = ({ shoppingCart }: RootState, { result }: PaidOrder) => {
  const cartTravelers: BaseTraveler[] = shoppingCart.cartModel.getTravelerArray();
  const confirmedTravelers: BaseTraveler[] = result.cart.getTravelerArray();
  return [
    ...cartTravelers.flatMap((traveler) => traveler.getAllSeats().flatMap(toSeatRow)),
    ...confirmedTravelers.flatMap((traveler) => traveler.getAncillaries().flatMap(toAncillaryRow)),
  ];
};

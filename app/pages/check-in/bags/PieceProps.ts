import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { Bag } from './bagSelection';

/** Whose piece it is, and what happens to the cart. */
export interface PieceProps {
  cart: CartPNR;
  /** The traveller's place in the cart. */
  travelerIndex: number;
  legCode: string;
  /** The piece whose ways to pay are open, of all travellers. Only members can pay with points. */
  payment?: { openPieceKey?: string; onOpen: (piece?: string) => void };
  onChange: (cart: CartPNR) => void;
  /** Offers the free bags that are left, before one is paid. */
  offerFreeBagsFirst: (who: number, goOn: () => void) => void;
}

export interface BagsProps extends PieceProps {
  /** All bags of the traveller. One is taken with those before it. */
  bags: readonly Bag[];
  offer?: BaggageAncillaryOfferUIModel;
}

import type { BaggageAncillaryOfferUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { Bag } from './bagSelection';

export interface PieceProps {
  cart: CartPNR;
  travelerIndex: number;
  legCode: string;
  /**
   * Set in manage booking only, where members can pay with points. `openPieceKey` is the piece
   * whose payment options are open, among those of all travelers.
   */
  payment?: { openPieceKey?: string; onOpen: (piece?: string) => void };
  onChange: (cart: CartPNR) => void;
  /**
   * Offers the free bags that are left before the user pays for a piece. The callback runs if there
   * are none, or if the user declines them.
   */
  offerFreeBagsFirst: (index: number, onContinue: () => void) => void;
}

export interface BagsProps extends PieceProps {
  bags: readonly Bag[];
  offer?: BaggageAncillaryOfferUIModel;
}

import { useSelector } from 'react-redux';

import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getMember } from '#/store/sessionSelectors';

import { PaymentChoice } from '../shared/PaymentChoice';

interface Props {
  cart: CartPNR;
  who: number;
  legCode: string;
  /** A chosen piece, still to be paid. */
  offer: AncillaryUIModel;
  paysWithPoints: boolean;
  onChange: (cart: CartPNR) => void;
}

/** Lets a member pay a piece with points, as far as they go beside those that the cart takes already. */
export const PiecePayment = ({ cart, who, legCode, offer, paysWithPoints, onChange }: Props) => {
  const balance = useSelector(getMember)?.account.balance;
  const { total = 0, totalLQPoints = 0, currencyCode } = offer.getCurrency(legCode);
  if (balance === undefined || !totalLQPoints) return null;
  const otherPoints = cart.getTotalShoppingCartPoints() - (paysWithPoints ? totalLQPoints : 0);
  return (
    <PaymentChoice
      money={{ total, currencyCode }}
      points={totalLQPoints}
      balance={balance - otherPoints}
      paysWithPoints={paysWithPoints}
      onChange={(isWanted) =>
        onChange(
          cart.updateIsTravelerRedeemingLqPointsForBagCode(
            legCode,
            who,
            isWanted,
            offer.type ?? '',
          ),
        )
      }
    />
  );
};

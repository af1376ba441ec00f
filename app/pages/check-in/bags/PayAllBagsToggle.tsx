import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { useTranslations } from '#/components/text';
import { getMember, getStorefront } from '#/store/sessionSelectors';

import type { PieceProps } from './PieceProps';

interface Props extends Omit<PieceProps, 'offerFreeBagsFirst'> {
  pieces: readonly { paysWithPoints: boolean }[];
}

/**
 * Switches the payment of all the traveler's pieces between money and points. Hidden if the member
 * does not have enough points.
 */
export const PayAllBagsToggle = ({
  pieces,
  payment,
  cart,
  travelerIndex,
  legCode,
  onChange,
}: Props) => {
  const t = useTranslations();
  const balance = useSelector(getMember)?.account.balance;
  const sellsForPoints = useSelector(getStorefront) !== 'eu' && payment !== undefined;
  if (pieces.length < 2 || balance === undefined || !sellsForPoints) return null;

  const payWithPoints = pieces.every(({ paysWithPoints }) => paysWithPoints);
  const changed = cart.updateIsTravelerRedeemingLqPoints(legCode, travelerIndex, !payWithPoints);
  if (!payWithPoints && changed.getTotalShoppingCartPoints() > balance) return null;
  return (
    <Link underline onPress={() => onChange(changed)}>
      {t(payWithPoints ? 'NATIVE_BAGGAGE_PAY_ALL_MONEY' : 'NATIVE_BAGGAGE_PAY_ALL_POINTS')}
    </Link>
  );
};

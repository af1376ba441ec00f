import { useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { useTexts } from '#/components/text';
import { getMember } from '#/store/sessionSelectors';

import type { PieceProps } from './PieceProps';

interface Props extends Pick<PieceProps, 'cart' | 'who' | 'legCode' | 'onChange'> {
  /** All of them are paid so by now. */
  payWithPoints: boolean;
}

/** Turns all bags of a traveller to points by one press, as far as the points go, and back to money. */
export const PaymentOfAll = ({ cart, who, legCode, onChange, payWithPoints }: Props) => {
  const t = useTexts();
  const balance = useSelector(getMember)?.account.balance ?? 0;
  const changed = cart.updateIsTravelerRedeemingLqPoints(legCode, who, !payWithPoints);
  if (!payWithPoints && changed.getTotalShoppingCartPoints() > balance) return null;
  return (
    <Link underline onPress={() => onChange(changed)}>
      {t(payWithPoints ? 'NATIVE_BAGGAGE_PAY_ALL_MONEY' : 'NATIVE_BAGGAGE_PAY_ALL_POINTS')}
    </Link>
  );
};

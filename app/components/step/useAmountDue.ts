import { useSelector } from 'react-redux';

import type { MoneyAndPoints } from '#/models/base/money';
import type { RootState } from '#/store/asyncActions';

import { useStepContext } from './StepContext';

/** What is to be paid for the step's cart. While seats are being chosen, they count as the seat map has them. */
export const useAmountDue = (isSelectingSeats = false): MoneyAndPoints => {
  const { getAmountDue } = useStepContext();
  const seated = useSelector(({ seatmap }: RootState) =>
    isSelectingSeats ? seatmap.cart.nonInfantTravelerModelList : undefined,
  );
  return getAmountDue(seated?.toArray());
};

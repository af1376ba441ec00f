import { useSelector } from 'react-redux';

import type { MoneyAndPoints } from '#/models/base/money';
import type { RootState } from '#/store/asyncActions';

import { useStepContext } from './StepContext';

/**
 * Returns what is to be paid for the step's cart. With `isSelectingSeats`, this includes the seats
 * that are selected on the seat map.
 */
export const useAmountDue = (isSelectingSeats = false): MoneyAndPoints => {
  const { getAmountDue } = useStepContext();
  const seatedTravelers = useSelector(({ seatmap }: RootState) =>
    isSelectingSeats ? seatmap.cart.nonInfantTravelerModelList : undefined,
  );
  return getAmountDue(seatedTravelers?.toArray());
};

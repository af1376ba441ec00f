import { useSelector } from 'react-redux';

import type { Due } from '#/models/base/money';
import type { RootState } from '#/store/asyncActions';

import { useFrame } from './StepContext';

/** What is to be paid for the step's cart. While seats are being chosen, they count as the seat map has them. */
export const useDue = (isSelectingSeats = false): Due => {
  const { getDue } = useFrame();
  const seated = useSelector(({ seatmap }: RootState) =>
    isSelectingSeats ? seatmap.cart.nonInfantTravelerModelList : undefined,
  );
  return getDue(seated?.toArray());
};

import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { waitForPaint } from '#/platform/idle';
import type { AppDispatch } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/bookingFlowActions';

/** What became of an earlier payment is not told again. */
export const useResetPaymentConfirmation = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(() => void waitForPaint().then(() => dispatch(resetPaymentConfirmation())), [dispatch]);
};

import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { waitForPaint } from '#/platform/idle';
import type { AppDispatch } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/bookingFlowActions';

/** Removes the result of the previous payment. */
export const useResetPaymentConfirmation = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(() => void waitForPaint().then(() => dispatch(resetPaymentConfirmation())), [dispatch]);
};

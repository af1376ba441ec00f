import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { waitForPaint } from '#/platform/idle';
import type { AppDispatch } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/booking/bookingFlowActions';

export const useResetPaymentConfirmation = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(() => void waitForPaint().then(() => dispatch(resetPaymentConfirmation())), [dispatch]);
};

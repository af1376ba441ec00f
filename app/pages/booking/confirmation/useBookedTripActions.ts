import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { buyAfterBooking } from '#/flows/actions/buyAfterBooking';
import { payHold } from '#/flows/actions/payHold';
import type { PaidBooking } from '#/models/booking/paidBooking';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { fetchBookedTrip } from '#/store/trips/fetchBookedTrip';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

export const useBookedTripActions = (componentId: string, booking: PaidBooking) => {
  const { pnrCode, lastName } = booking;
  const dispatch = useDispatch<AppDispatch>();
  const trip = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const [isMissing, setIsMissing] = useState(false);
  const [isBuying, buy] = useAsyncCallback(async (product: 'bags' | 'extras') => {
    setIsMissing(false);
    setIsMissing(!(await dispatch(buyAfterBooking({ componentId, pnrCode, lastName, product }))));
  });
  const [isOpeningPayment, pay] = useAsyncCallback(async () => {
    const result = trip ?? (await dispatch(fetchBookedTrip({ code: pnrCode, lastName })));
    const bookedTrip = isFailure(result) ? undefined : result;
    setIsMissing(!bookedTrip);
    const legCode = bookedTrip?.getAllLegs()[0]?.legCode;
    if (legCode) await dispatch(payHold({ componentId, pnrCode, legCode }));
  });
  return { trip, isBuying, buy, isOpeningPayment, pay, isTripMissing: isMissing && !trip };
};

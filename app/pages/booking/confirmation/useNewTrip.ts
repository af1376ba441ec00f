import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useWork } from '#/components/controls/touchable/useWork';
import { buyAfterBooking } from '#/flows/actions/buyAfterBooking';
import { payHeldTrip } from '#/flows/actions/payHeldTrip';
import type { PaidBooking } from '#/models/booking/paidBooking';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { bringBookedTrip } from '#/store/trips/bookedTrip';

/** The new trip, once it is on this device: sells more for it, and takes its payment where it waits for one. */
export const useNewTrip = (componentId: string, booking: PaidBooking) => {
  const { pnrCode, lastName } = booking;
  const dispatch = useDispatch<AppDispatch>();
  const trip = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  const [isMissing, setMissing] = useState(false);
  const [isBuying, buy] = useWork(async (what: 'bags' | 'extras') => {
    setMissing(false);
    setMissing(!(await dispatch(buyAfterBooking({ componentId, pnrCode, lastName, what }))));
  });
  const [isStarting, pay] = useWork(async () => {
    const found = trip ?? (await dispatch(bringBookedTrip({ code: pnrCode, lastName })));
    const held = isFailure(found) ? undefined : found;
    setMissing(!held);
    const legCode = held?.getAllLegs()[0]?.legCode;
    if (legCode) await dispatch(payHeldTrip({ componentId, pnrCode, legCode }));
  });
  return { trip, isBuying, buy, isStarting, pay, isMissing: isMissing && !trip };
};

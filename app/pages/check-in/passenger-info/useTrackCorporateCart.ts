import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { StepTrip } from '#/components/step';
import { Navigation, useScreenId } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** A company's contract may give its travellers benefits: analytics hear of it each time that their cart changes. */
export const useTrackCorporateCart = ({ pnr: { pnrCode }, cart }: StepTrip): void => {
  const dispatch = useDispatch<AppDispatch>();
  const screenId = useScreenId();
  const contract = useSelector(
    ({ manageCarts }: RootState) => manageCarts.pnrs.find((held) => held.pnrCode === pnrCode)?.clid,
  );
  const report = useEffectEvent(() => {
    if (!contract?.applyCorporateBenefit || !Navigation.isVisible(screenId)) return;
    dispatch(
      TrackingActions.trackEventCoorporatePNRLookup({
        PNR: pnrCode,
        corporateRecognitionData: contract,
      }),
    );
  });
  const reported = useRef(cart);
  useEffect(() => {
    if (reported.current === cart) return;
    reported.current = cart;
    report();
  }, [cart]);
};

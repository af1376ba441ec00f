import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { StepTrip } from '#/components/step';
import { Navigation, useScreenId } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

export const useTrackCorporateCart = ({ pnr: { pnrCode }, cart }: StepTrip): void => {
  const dispatch = useDispatch<AppDispatch>();
  const screenId = useScreenId();
  const contract = useSelector(
    ({ manageCarts }: RootState) =>
      manageCarts.pnrs.find((record) => record.pnrCode === pnrCode)?.clid,
  );
  const trackLookup = useEffectEvent(() => {
    if (!contract?.applyCorporateBenefit || !Navigation.isVisible(screenId)) return;
    dispatch(
      TrackingActions.trackEventCoorporatePNRLookup({
        PNR: pnrCode,
        corporateRecognitionData: contract,
      }),
    );
  });
  const lastTrackedCart = useRef(cart);
  useEffect(() => {
    if (lastTrackedCart.current === cart) return;
    lastTrackedCart.current = cart;
    trackLookup();
  }, [cart]);
};

import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { getTrackEventMYBStepParams } from '#/analytics/stepParameters';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { isManageBooking } from '#/config/flowTypes';
import { getTrackEventCheckInStepParams } from '#/flows/tracking/checkInTracking';
import { getFlowPageName } from '#/flows/tracking/flowTracking';
import { TripTypes } from '#/models/booking/tripTypes';
import { isRoundTrip } from '#/models/trips/itinerary';
import { waitForPaint } from '#/platform/idle';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import type { StepScreenProps } from './useStepSaver';
import type { StepOptions, StepTrip } from './useStep';

export const useTrackStep = (
  { flowObject }: StepScreenProps,
  { name, event }: StepOptions,
  trip?: StepTrip,
): void => {
  const dispatch = useDispatch<AppDispatch>();
  const screenName = name && getFlowPageName(name, flowObject);
  useTrackScreenView(screenName);

  const trackStep = useEffectEvent(() => {
    const step = event === undefined ? screenName : event;
    if (!trip || !step) return;
    const { pnr, leg, cart } = trip;
    if (isManageBooking(flowObject)) {
      const typeFlight = isRoundTrip(pnr.getAllLegs()) ? TripTypes.ROUND_TRIP : TripTypes.ONE_WAY;
      const { departureAirportCode, arrivalAirportCode, departureDateTime } = leg;
      const params = {
        departureAirportCode,
        arrivalAirportCode,
        departureDateTime,
        typeFlight,
        step,
      };
      dispatch(
        TrackingActions.trackEventMYBStep(
          getTrackEventMYBStepParams({ ...params, PNR: pnr.pnrCode }),
        ),
      );
    } else {
      const models = { shoppingCartModel: cart, pnrUIModel: pnr, legUIModel: leg };
      dispatch(
        TrackingActions.trackEventCheckinStep(
          getTrackEventCheckInStepParams({ ...models, stepCheckin: step }),
        ),
      );
    }
  });
  const isReady = trip !== undefined && event !== null;
  useEffect(() => {
    if (isReady) void waitForPaint().then(() => trackStep());
  }, [isReady]);
};

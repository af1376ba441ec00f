import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { MARKET_NAMES } from '#/analytics/priorityBoarding';
import type { StepControl, StepTrip } from '#/components/step';
import { getTrackingChannel } from '#/flows/tracking/flowTracking';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { isMultiCityTrip } from '#/models/trips/itinerary';
import SEATMAP_ACTIONS from '#/models/trips/seatmapActions';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { trackSeatsImpression } from '#/store/cart/seatmapActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { excludesSeatSelection } from './getFareNotice';

const BENEFIT_NAMES: Record<string, string> = {
  DAZAVI_UPGRADE: 'QV Plus',
  PREFERRED_UPGRADE: 'Preferred',
  EXIT_ROW_UPGRADE: 'Exit Row',
};

const formatRoute = (legs: readonly StepTrip['leg'][]) =>
  legs.map(({ departureAirportCode: from, arrivalAirportCode: to }) => `${from}-${to}`).join(':');

interface Options extends Pick<StepTrip, 'pnr' | 'leg'> {
  step: StepControl;
  seats: readonly SeatUIModel[];
}

export const useSeatTracking = ({ step, pnr, leg, seats }: Options) => {
  const dispatch = useDispatch<AppDispatch>();
  const legs = pnr.getAllLegs();
  const isBuyBack = leg.seatSelectionType === SEATMAP_ACTIONS.BUY_BACK;
  const alert = {
    alertType: isBuyBack ? 'Available' : 'Not Available',
    route: formatRoute(isMultiCityTrip(legs) ? legs : [leg]),
    flightType: MARKET_NAMES[leg.marketFlight ?? ''],
    flow: step.isManageBooking ? 'MYB' : 'WCI',
  };

  const trackImpression = useEffectEvent(() => {
    dispatch(trackSeatsImpression([...seats]));
    if (excludesSeatSelection(leg)) {
      dispatch(TrackingActions.trackEventBFSeatSelectionAlertImpression(alert));
    }
  });
  useEffect(() => trackImpression(), []);

  return {
    trackNoticeAnswer: (takesSeat: boolean) => {
      const answer = takesSeat
        ? { alertType: 'Available', alertClick: 'Buy Back' }
        : { alertClick: isBuyBack ? 'No' : 'OK' };
      dispatch(TrackingActions.trackEventBFSeatSelectionAlertSelection({ ...alert, ...answer }));
    },
    trackTierBenefitSeat: ({ choice }: SeatUIModel, traveler?: BookedTraveler) => {
      const benefit = traveler?.benefit?.items[0]?.seatBenefits;
      const tierProd =
        choice && 'seatUpgradeType' in choice && BENEFIT_NAMES[choice.seatUpgradeType ?? ''];
      const channel = getTrackingChannel(step.props.flowObject);
      if (!benefit || !tierProd || !channel) return;
      dispatch(
        TrackingActions.trackEventTierBenefitSeat({ tierProd, tierLvl: benefit.reason, channel }),
      );
    },
    trackCorporateSeats: (travelers: readonly BookedTraveler[]) => {
      if (!pnr.clid?.applyCorporateBenefit) return;
      const seated = travelers.flatMap((traveler) => traveler.getAllSeats());
      const route = formatRoute(isMultiCityTrip(legs) ? legs : legs.slice(0, 1));
      dispatch(TrackingActions.trackEventMYBSelectedCorporateSeat({ pnr, seats: seated, route }));
    },
  };
};

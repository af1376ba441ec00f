import { connect } from 'react-redux';

import { getNearbyAirports } from '#/store/airportSelectors';
import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import AirportsModal from './AirportsModal';

export default connect(
  (state: RootState) => ({
    airport: state.airport,
    nearbyAirports: getNearbyAirports(state),
    recentSearches: state.booking.recentSearches,
  }),
  { trackEventScreenViews: TrackingActions.trackEventScreenViews },
)(AirportsModal);

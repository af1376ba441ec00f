import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import FlightStatus from './FlightStatus';

export default connect(
  ({ flightStatus }: RootState) => ({
    savedFlightStatusCollection: flightStatus.savedFlightStatusCollection,
  }),
  { trackEventScreenViews: TrackingActions.trackEventScreenViews },
)(FlightStatus);

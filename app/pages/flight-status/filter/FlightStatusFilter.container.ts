/*
 * Gives the filter page a tracking action; null means it reads no state.
 */
import { connect } from 'react-redux';

import { TrackingActions } from '#/store/tracking/TrackingActions';

import FlightStatusFilter from './FlightStatusFilter';

export default connect(null, {
  trackEventScreenViews: TrackingActions.trackEventScreenViews,
})(FlightStatusFilter);

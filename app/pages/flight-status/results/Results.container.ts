/*
 * Passes the whole flightStatus slice to the results page, together with an action for tracking
 * screen views.
 */
import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import Results from './Results';

export default connect(({ flightStatus }: RootState) => ({ flightStatus }), {
  trackEventScreenViews: TrackingActions.trackEventScreenViews,
})(Results);

import { connect } from 'react-redux';

import { TrackingActions } from '#/store/tracking/TrackingActions';

import AppFeedback from './AppFeedback';

export default connect(null, {
  trackEventScreenViews: TrackingActions.trackEventScreenViews,
})(AppFeedback);

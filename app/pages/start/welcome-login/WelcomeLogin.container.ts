import { connect } from 'react-redux';

import { TrackingActions } from '#/store/tracking/TrackingActions';

import WelcomeLogin from './WelcomeLogin';

export default connect(null, { trackEventScreenViews: TrackingActions.trackEventScreenViews })(
  WelcomeLogin,
);

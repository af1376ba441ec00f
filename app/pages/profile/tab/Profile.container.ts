import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import Profile from './Profile';

export default connect((state: RootState) => ({ isSignedIn: checkIsSignedIn(state) }), {
  trackEventScreenViews: TrackingActions.trackEventScreenViews,
})(Profile);

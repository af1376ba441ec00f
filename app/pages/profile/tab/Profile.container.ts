import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import Profile from './Profile';

export default connect(
  ({ profile }: RootState) => ({
    isSignedIn: Boolean(profile.profileData.userToken) && !profile.isSigningOut,
  }),
  { trackEventScreenViews: TrackingActions.trackEventScreenViews },
)(Profile);

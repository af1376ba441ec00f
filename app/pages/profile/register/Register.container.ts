import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import Register from './Register';

export default connect(
  ({ country, profile }: RootState) => ({
    countryContent: country.countryContent,
    creatingAccount: profile.creatingAccount,
  }),
  { trackEventScreenViews: TrackingActions.trackEventScreenViews },
)(Register);

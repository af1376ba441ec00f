import { connect } from 'react-redux';

import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import RecoverPassword from './RecoverPassword';

export default connect(({ profile }: RootState) => ({ isLoading: profile.loadingProfile }), {
  trackEventScreenViews: TrackingActions.trackEventScreenViews,
})(RecoverPassword);

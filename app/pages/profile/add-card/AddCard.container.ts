import { connect } from 'react-redux';

import { getMemberColor } from '#/components/account/member-color';
import type { RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import AddCard from './AddCard';

export default connect(
  (state: RootState) => ({
    color: getMemberColor(state),
    isBusy: state.profile.isSavingCard || state.profile.loadingProfile,
    error: state.profile.error,
  }),
  { trackEventScreenViews: TrackingActions.trackEventScreenViews },
)(AddCard);

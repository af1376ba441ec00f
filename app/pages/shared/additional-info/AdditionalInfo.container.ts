import { connect } from 'react-redux';

import { TrackingActions } from '#/store/tracking/TrackingActions';

import AdditionalInfo from './AdditionalInfo';

export default connect(null, {
  trackEventScreenViews: TrackingActions.trackEventScreenViews,
})(AdditionalInfo);

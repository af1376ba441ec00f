/*
 * Binds the tracking action to `dispatch`; `null` means no subscription to the store.
 */
import { connect } from 'react-redux';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import SelectModal from './SelectModal';

export default connect(null, {
  trackEventScreenViews: TrackingActions.trackEventScreenViews,
})(SelectModal);

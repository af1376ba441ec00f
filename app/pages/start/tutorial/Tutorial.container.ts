import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import Tutorial from './Tutorial';

export default connect(({ kx }: RootState) => ({ tutorialPaused: kx.user.tutorialVideoPaused }), {
  trackEventStartTour: () => TrackingActions.trackEventStartTour(),
})(Tutorial);

import { connect } from 'react-redux';

import type { RootState } from '#/reducers/rootReducer';
import { setSeenTutorial } from '#/store/appActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import TutorialStart from './TutorialStart';

export default connect(
  ({ kx }: RootState) => ({ tutorialVideoPaused: kx.user.tutorialVideoPaused }),
  {
    setSeenTutorial,
    trackEventStartTour: TrackingActions.trackEventStartTour,
    trackEventSkipTour: TrackingActions.trackEventSkipTour,
    trackEventScreenViews: TrackingActions.trackEventScreenViews,
  },
)(TutorialStart);

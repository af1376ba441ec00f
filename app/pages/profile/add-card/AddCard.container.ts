import { connect } from 'react-redux';
import type { ProfileState } from '#/reducers/profile';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import AddCard from './AddCard';

export default connect(
  ({ profile }: { profile: ProfileState }) => ({
    profileData: profile.profileData,
    isSavingCard: profile.isSavingCard,
    loadingProfile: profile.loadingProfile,
    lastSuccessfulProfileCall: profile.lastSuccessfulProfileCall,
    savedLogInData: profile.savedLogInData,
    selectedTierCard: profile.selectedTierCard,
    error: profile.error,
  }),
  { trackEventScreenViews: TrackingActions.trackEventScreenViews },
)(AddCard);

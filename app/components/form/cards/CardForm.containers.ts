/*
 * Connects the two card forms to the store: both get the saving and loading flags of the profile,
 * and the credit card form also gets the countries, the storefront and a tracking action.
 */
import { connect } from 'react-redux';
import type { CountryState } from '#/reducers/country';
import type { ProfileState } from '#/reducers/profile';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { CreditCardForm } from './CreditCardForm';
import { GiftCardForm } from './GiftCardForm';

interface State {
  country: CountryState;
  profile: Pick<ProfileState, 'isSavingCard' | 'loadingProfile'>;
  storefront: { storefront: string };
}

const bindProfile = ({ profile }: State) => ({
  isSavingCard: profile.isSavingCard,
  isLoadingProfile: profile.loadingProfile,
});

export const CreditCardFormContainer = connect(
  (state: State) => ({
    ...bindProfile(state),
    countryContent: state.country.countryContent,
    storefront: state.storefront.storefront,
  }),
  { trackEventVisaScanCard: TrackingActions.trackEventVisaScanCard },
)(CreditCardForm);

/**
 * The empty object matters: without it, connect would pass dispatch to the form as a prop.
 */
export const GiftCardFormContainer = connect(bindProfile, {})(GiftCardForm);

/*
 * Wraps the two card forms in components that read the store through hooks, so that a caller
 * passes only the remaining props.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { CreditCardForm, type CreditCardFormProps } from './CreditCardForm';
import { GiftCardForm, type GiftCardFormProps } from './GiftCardForm';

// The card forms of the member's wallet.

const useWallet = () => ({
  isSavingCard: useSelector(({ profile }: RootState) => profile.isSavingCard),
  isLoadingProfile: useSelector(({ profile }: RootState) => profile.loadingProfile),
});

/**
 * Names the props that the store supplies. They are left out of the containers' own props, so
 * TypeScript reports a caller that sets one.
 */
type Bound =
  'countryContent' | 'storefront' | 'trackEventVisaScanCard' | keyof ReturnType<typeof useWallet>;

export const CreditCardFormContainer = (props: Omit<CreditCardFormProps, Bound>) => {
  const dispatch = useDispatch<AppDispatch>();
  const bound: Pick<CreditCardFormProps, Bound> = {
    ...useWallet(),
    countryContent: useSelector(({ country }: RootState) => country.countryContent),
    storefront: useSelector(getStorefront),
    trackEventVisaScanCard: () => dispatch(TrackingActions.trackEventVisaScanCard()),
  };
  // The bound values are spread last, so they win over a prop of the same name.
  return <CreditCardForm {...props} {...bound} />;
};

export const GiftCardFormContainer = (props: Omit<GiftCardFormProps, Bound>) => (
  <GiftCardForm {...props} {...useWallet()} />
);

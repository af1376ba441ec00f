import { useDispatch, useSelector } from 'react-redux';

import { isAirlineUrl } from '#/config/airlineUrls';
import { useVisibleEffect } from '#/platform/navigation';
import { isWebUrl } from '#/platform/open-url';
import type { AppDispatch } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getUserToken } from '#/store/sessionSelectors';
import { refreshMemberTrips } from '#/store/trips/tripActions';

import SitePage from './SitePage';

/** Within this time a bank answers whoever has left the page while they paid there. */
const PAYMENT_REFRESH_DELAY_MS = 20_000;

/**
 * A page of the airline's own site, where the member who is signed in here is known too. Their trips and points are
 * read anew when they leave it, also for another tab, as both may have changed there, and once more when a payment is
 * over that they have left.
 */
export const MemberSitePage = ({ address }: { address: string }) => {
  const dispatch = useDispatch<AppDispatch>();
  const userToken = useSelector(getUserToken);
  const isKnown = userToken !== '' && isWebUrl(address) && isAirlineUrl(address);
  useVisibleEffect(() => {
    const read = () =>
      void restrictDispatch(dispatch, { showsFailure: false })(refreshMemberTrips());
    return () => {
      if (!isKnown) return;
      read();
      setTimeout(read, PAYMENT_REFRESH_DELAY_MS);
    };
  }, [isKnown]);
  return <SitePage address={address} secretParams={isKnown ? { userToken } : undefined} />;
};

import { useDispatch, useSelector } from 'react-redux';

import { isAirlineUrl } from '#/config/airlineUrls';
import { useVisibleEffect } from '#/platform/navigation';
import { isWebUrl } from '#/platform/open-url';
import type { AppDispatch } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getUserToken } from '#/store/sessionSelectors';
import { refreshMemberTrips } from '#/store/trips/tripActions';

import SitePage from './SitePage';

/** If the user leaves the page during a payment, the bank confirms it within this time. */
const PAYMENT_REFRESH_DELAY_MS = 20_000;

/**
 * A page of the airline's website that knows the signed-in member. Trips and points may change
 * there, so they are loaded again when the user leaves the page or opens another tab, and once more
 * after a payment that was still running.
 */
export const MemberSitePage = ({ url }: { url: string }) => {
  const dispatch = useDispatch<AppDispatch>();
  const userToken = useSelector(getUserToken);
  const sendsToken = userToken !== '' && isWebUrl(url) && isAirlineUrl(url);
  useVisibleEffect(() => {
    const refreshTrips = () =>
      void restrictDispatch(dispatch, { showsFailure: false })(refreshMemberTrips());
    return () => {
      if (!sendsToken) return;
      refreshTrips();
      setTimeout(refreshTrips, PAYMENT_REFRESH_DELAY_MS);
    };
  }, [sendsToken]);
  return <SitePage url={url} secretParams={sendsToken ? { userToken } : undefined} />;
};

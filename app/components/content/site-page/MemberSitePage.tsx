import { useDispatch, useSelector } from 'react-redux';

import { isOnOwnSite } from '#/config/ownSite';
import { useWhileSeen } from '#/platform/navigation';
import { isWebPage } from '#/platform/open-address';
import type { AppDispatch } from '#/store/asyncActions';
import { getUserToken } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';
import { refreshMemberTrips } from '#/store/trips/tripActions';

import SitePage from './SitePage';

/** Within this time a bank answers whoever has left the page while they paid there. */
const SLOW_PAYMENT = 20_000;

/**
 * A page of the airline's own site, where the member who is signed in here is known too. Their trips and points are
 * read anew when they leave it, also for another tab, as both may have changed there, and once more when a payment is
 * over that they have left.
 */
export const MemberSitePage = ({ address }: { address: string }) => {
  const dispatch = useDispatch<AppDispatch>();
  const userToken = useSelector(getUserToken);
  const isKnown = userToken !== '' && isWebPage(address) && isOnOwnSite(address);
  useWhileSeen(() => {
    const read = () => void shownByScreen(dispatch)(refreshMemberTrips());
    return () => {
      if (!isKnown) return;
      read();
      setTimeout(read, SLOW_PAYMENT);
    };
  }, [isKnown]);
  return <SitePage address={address} secrets={isKnown ? { userToken } : undefined} />;
};

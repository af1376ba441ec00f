import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { isOnOwnSite } from '#/config/ownSite';
import { isWebPage } from '#/platform/open-address';
import type { AppDispatch } from '#/store/asyncActions';
import { getUserToken } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';
import { refreshMemberTrips } from '#/store/trips/tripActions';

import SitePage from './SitePage';

/**
 * A page of the airline's own site, where the member who is signed in here is known too. Their trips and points are
 * read anew when it closes, as both may have changed there.
 */
export const MemberSitePage = ({ address }: { address: string }) => {
  const dispatch = useDispatch<AppDispatch>();
  const userToken = useSelector(getUserToken);
  useEffect(() => () => void shownByScreen(dispatch)(refreshMemberTrips()), [dispatch]);
  const isKnown = userToken !== '' && isWebPage(address) && isOnOwnSite(address);
  return <SitePage address={address} secrets={isKnown ? { userToken } : undefined} />;
};

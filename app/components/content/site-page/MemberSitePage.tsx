import { useSelector } from 'react-redux';

import { isOnOwnSite } from '#/config/ownSite';
import { isWebPage } from '#/platform/open-address';
import { getUserToken } from '#/store/sessionSelectors';

import SitePage from './SitePage';

/** A page of the airline's own site, where the member who is signed in here is known too. */
export const MemberSitePage = ({ address }: { address: string }) => {
  const userToken = useSelector(getUserToken);
  const isKnown = userToken !== '' && isWebPage(address) && isOnOwnSite(address);
  return <SitePage address={address} secrets={isKnown ? { userToken } : undefined} />;
};

import { useDispatch } from 'react-redux';

import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { startPolling, useTripPolling } from '#/components/trip/status-polling';
import { useTrackSavedTrips } from '#/components/trip/member-trips/useTrackSavedTrips';
import { colors } from '#/config/theme';
import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshStaleProfile } from '#/store/profile/refreshStaleProfile';
import { refreshStaleMemberTrips } from '#/store/trips/refreshStaleMemberTrips';

import { getHomeScreenName } from './benefits/getHomeScreenName';
import { HomePages } from './HomePages';
import { useHomeCards } from './useHomePages';
import { useHomeStart } from './useHomeStart';
import { getMenuButton } from './useMenuButton';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    HOME: NoProps;
  }
}

const Home = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [card] = useHomeCards();
  useTrackScreenView(getHomeScreenName(card));
  useHomeStart();
  useTripPolling();
  useTrackSavedTrips();
  useVisibleEffect(() =>
    startPolling(() => {
      // Trips that the member has booked elsewhere are only in the server's list.
      void dispatch(refreshStaleMemberTrips());
      void dispatch(refreshStaleProfile());
    }),
  );
  return (
    <FreezeWhenCovered>
      <HomePages />
    </FreezeWhenCovered>
  );
};

Home.navigatorStyle = {
  drawUnderNavBar: true,
  navBarTransparent: true,
  statusBarColor: colors.TRANSPARENT,
};

Home.navigatorOptions = {
  get rightButtons() {
    return [getMenuButton()];
  },
};

export default Home;

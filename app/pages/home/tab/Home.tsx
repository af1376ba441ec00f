import { useDispatch } from 'react-redux';

import { useVisitReport } from '#/components/page/useVisitReport';
import { WhileSeen } from '#/components/page/WhileSeen';
import { keepReading, useFreshTrips } from '#/components/trip/fresh-status';
import { useSavedTripsReport } from '#/components/trip/member-trips/useSavedTripsReport';
import { colors } from '#/config/theme';
import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { refreshMember } from '#/store/refreshMember';
import { readMemberTrips } from '#/store/trips/readMemberTrips';

import { nameHome } from './benefits/nameHome';
import { HomePages } from './HomePages';
import { useCardsOnHome } from './useHomePages';
import { useHomeStart } from './useHomeStart';
import { getMenuButton } from './useMenuButton';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    HOME: NoProps;
  }
}

/** The screen HOME, the first tab: what comes next for the traveller. */
const Home = () => {
  const dispatch = useDispatch<AppDispatch>();
  const [card] = useCardsOnHome();
  useVisitReport(nameHome(card));
  useHomeStart();
  useFreshTrips();
  useSavedTripsReport();
  useWhileSeen(() =>
    keepReading(() => {
      // A trip that a member has booked elsewhere is only on the airline's list.
      void dispatch(readMemberTrips());
      void dispatch(refreshMember());
    }),
  );
  return (
    <WhileSeen>
      <HomePages />
    </WhileSeen>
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

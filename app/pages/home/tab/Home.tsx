import { useDispatch } from 'react-redux';

import { useVisitReport } from '#/components/page/visit-report/useVisitReport';
import { WhileSeen } from '#/components/page/WhileSeen';
import { keepReading, useFreshTrips } from '#/components/trip/fresh-status';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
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
const Home = ({ componentId }: PropsOf<'HOME'>) => {
  const dispatch = useDispatch<AppDispatch>();
  const [card] = useCardsOnHome();
  useVisitReport({ screenName: nameHome(card), componentId });
  useHomeStart();
  useFreshTrips();
  // A trip that a member has booked elsewhere is only on the airline's list.
  useWhileSeen(() => keepReading(() => void dispatch(readMemberTrips())));
  return (
    <WhileSeen>
      <HomePages componentId={componentId} />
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

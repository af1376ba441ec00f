import { useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { useHasRoom } from '#/components/layout/useHasRoom';
import type { PageHead } from '#/components/page/PageHead';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { colors, metrics } from '#/config/theme';
import { useTopBarHeight } from '#/platform/navigation';
import { type BookingRoute, getBookingRoute } from '#/store/bookingRoute';

import { RoutePicture } from './RoutePicture';

const { scale } = metrics;

/** Below the top bar, at first and when it has shrunk. */
const TALL = scale(132);
const THIN = scale(34);
/** In letters of double size the title above it has two lines, which reach as far below its bar. */
const TITLE_BELOW_BAR = 12;

/** What a screen with this head declares as its `navigatorStyle`: the top bar lies over the picture. */
export const barOverHead = {
  drawUnderNavBar: true,
  navBarTransparent: true,
  statusBarColor: colors.TRANSPARENT,
};

/** One leg of a trip there and back. */
const getLeg = ({ origin, destination }: BookingRoute, legIndex: number): BookingRoute =>
  legIndex === 1
    ? { origin: destination, destination: origin, isRoundTrip: false }
    : { origin, destination, isRoundTrip: false };

interface Options {
  /** Below the route, such as the dates and how many travel. */
  subtitle?: string;
  /** Where a single leg of the trip is on the screen, from 0. */
  legIndex?: number;
}

/** The head of a booking step for `Step`: the route over a picture of the destination. Its screen declares `barOverHead`. */
export const useRouteHead = ({ subtitle, legIndex }: Options = {}): PageHead => {
  const { top } = useSafeAreaInsets();
  const trip = useSelector(getBookingRoute);
  const { code } = trip.destination;
  useDestinationPictures(code ? [code] : []);

  const route = useMemo(
    () => (legIndex === undefined ? trip : getLeg(trip, legIndex)),
    [trip, legIndex],
  );
  const bar = top + useTopBarHeight();
  const height = bar + TALL;
  const minHeight = bar + THIN + (useHasRoom() ? 0 : TITLE_BELOW_BAR);
  return {
    height,
    minHeight,
    fsClass: 'bki-view-containerBookingWrapper',
    draw: (y) => (
      <RoutePicture
        {...{ y, route, subtitle, height, minHeight }}
        barHeight={bar}
        pictureOf={code}
      />
    ),
  };
};

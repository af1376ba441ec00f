import { type ReactNode, useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import type { PageHead } from '#/components/page/PageHead';
import { useDestinationPictures } from '#/components/trip/destination-pictures';
import { useScreenName } from '#/components/page/useScreenName';
import { colors, metrics } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import { useTopBarHeight } from '#/platform/navigation';
import { type BookingRoute, getBookingRoute } from '#/store/bookingRoute';

import { RoutePicture } from './RoutePicture';

const { height, scale } = metrics;

/** Below the top bar, at first and when it has shrunk. */
const TALL = Math.min(scale(270), Math.max(scale(200), height * 0.42));
const THIN = scale(34);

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
  title: string;
  /** Such as the dates. */
  subtitle?: string;
  /** Where a single leg of the trip is on the screen, from 0. */
  legIndex?: number;
  /** In place of the destination's picture. */
  image?: ImageKey;
  /** How far the step's content lies over the picture. */
  overlap?: number;
  /** Stands at the foot of the picture, and stays when that has shrunk. */
  foot?: { height: number; view: ReactNode };
}

/** The head of a booking step for `Step`: the route over a picture of the destination. Its screen declares `barOverHead`. */
export const useRouteHead = (options: Options): PageHead => {
  const { title, subtitle, legIndex, image, overlap, foot } = options;
  useScreenName(title);
  const { top } = useSafeAreaInsets();
  const trip = useSelector(getBookingRoute);
  const { code } = trip.destination;
  useDestinationPictures(code && !image ? [code] : []);

  const route = useMemo(
    () => (legIndex === undefined ? trip : getLeg(trip, legIndex)),
    [trip, legIndex],
  );
  const bar = top + useTopBarHeight();
  const height = bar + TALL;
  const minHeight = bar + THIN + (foot?.height ?? 0);
  const picture = useMemo(() => (image ? { image } : { airportCode: code }), [image, code]);
  return {
    height,
    minHeight,
    overlap,
    fsClass: 'bki-view-containerBookingWrapper',
    draw: (y) => (
      <RoutePicture
        {...{ y, route, title, subtitle, picture, height, minHeight }}
        barHeight={bar}
        foot={foot?.view}
        footHeight={foot?.height ?? overlap ?? 0}
      />
    ),
  };
};

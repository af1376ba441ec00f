import { type ReactNode, useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { useScreenName } from '#/components/page/useScreenName';
import { colors, metrics } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import { useTopBarHeight } from '#/platform/navigation';
import { type BookingRoute, getBookingRoute } from '#/store/bookingRoute';

import { RouteHeader } from './RouteHeader';

const { height, scale } = metrics;

/** Below the top bar, at first and when it has shrunk. */
const EXPANDED_HEIGHT = Math.min(scale(270), Math.max(scale(200), height * 0.42));
const COLLAPSED_HEIGHT = scale(34);

/** What a screen with this head declares as its `navigatorStyle`: the top bar lies over the picture. */
export const transparentTopBarStyle = {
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
  footer?: { height: number; view: ReactNode };
}

/** The head of a booking step for `Step`: the route over a picture of the destination. Its screen declares `transparentTopBarStyle`. */
export const useRouteHeader = (options: Options): CollapsingHeader => {
  const { title, subtitle, legIndex, image, overlap, footer } = options;
  useScreenName(title);
  const { top } = useSafeAreaInsets();
  const trip = useSelector(getBookingRoute);
  const { code } = trip.destination;
  useDestinationInfo(code && !image ? [code] : []);

  const route = useMemo(
    () => (legIndex === undefined ? trip : getLeg(trip, legIndex)),
    [trip, legIndex],
  );
  const bar = top + useTopBarHeight();
  const height = bar + EXPANDED_HEIGHT;
  const minHeight = bar + COLLAPSED_HEIGHT + (footer?.height ?? 0);
  const background = useMemo(() => (image ? { image } : { airportCode: code }), [image, code]);
  return {
    height,
    minHeight,
    overlap,
    fsClass: 'bki-view-containerBookingWrapper',
    render: (scrollY) => (
      <RouteHeader
        {...{ scrollY, route, title, subtitle, background, height, minHeight }}
        barHeight={bar}
        footer={footer?.view}
        footerHeight={footer?.height ?? overlap ?? 0}
      />
    ),
  };
};

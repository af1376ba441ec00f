import { type ReactNode, useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import type { CollapsingHeader } from '#/components/page/CollapsingHeader';
import { useDestinationInfo } from '#/components/trip/destination/useDestinationInfo';
import { useScreenName } from '#/components/page/useScreenName';
import { colors, metrics } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import { useTopBarHeight } from '#/platform/navigation';
import { type BookingRoute, getBookingRoute } from '#/store/booking/bookingRoute';

import { RouteHeader } from './RouteHeader';

const { scale } = metrics;

const EXPANDED_HEIGHT = Math.min(scale(270), Math.max(scale(200), metrics.height * 0.42));
const COLLAPSED_HEIGHT = scale(34);

/** `navigatorStyle` of screens with this header: the top bar lies over the image. */
export const transparentTopBarStyle = {
  drawUnderNavBar: true,
  navBarTransparent: true,
  statusBarColor: colors.TRANSPARENT,
};

const getLeg = ({ origin, destination }: BookingRoute, legIndex: number): BookingRoute =>
  legIndex === 1
    ? { origin: destination, destination: origin, isRoundTrip: false }
    : { origin, destination, isRoundTrip: false };

interface Options {
  title: string;
  subtitle?: string;
  legIndex?: number;
  image?: ImageKey;
  overlap?: number;
  footer?: { height: number; view: ReactNode };
}

/** The screen must declare `transparentTopBarStyle`. */
export const useRouteHeader = (options: Options): CollapsingHeader => {
  const { title, subtitle, legIndex, image, overlap, footer } = options;
  useScreenName(title);
  const { top } = useSafeAreaInsets();
  const bookingRoute = useSelector(getBookingRoute);
  const { code } = bookingRoute.destination;
  useDestinationInfo(code && !image ? [code] : []);

  const route = useMemo(
    () => (legIndex === undefined ? bookingRoute : getLeg(bookingRoute, legIndex)),
    [bookingRoute, legIndex],
  );
  const topBarHeight = top + useTopBarHeight();
  const height = topBarHeight + EXPANDED_HEIGHT;
  const minHeight = topBarHeight + COLLAPSED_HEIGHT + (footer?.height ?? 0);
  const background = useMemo(() => (image ? { image } : { airportCode: code }), [image, code]);
  return {
    height,
    minHeight,
    overlap,
    fsClass: 'bki-view-containerBookingWrapper',
    render: (scrollY) => (
      <RouteHeader
        {...{ scrollY, route, title, subtitle, background, height, minHeight }}
        barHeight={topBarHeight}
        footer={footer?.view}
        footerHeight={footer?.height ?? overlap ?? 0}
      />
    ),
  };
};

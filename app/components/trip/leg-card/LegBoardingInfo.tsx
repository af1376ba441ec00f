import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import {
  boardsDayBefore,
  formatBoardingFlightGate,
  getBoardingTime,
  getExpectedDeparture,
} from '#/models/trips/boardingTexts';
import { formatDay, getActiveFlight } from '#/models/trips/flightTimes';
import { getLegFlightStatus, hasLanded, type ShownStatus } from '#/models/trips/legProgress';
import type { LegTimeStatus } from '#/models/trips/legTimeStatus';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useConfig } from '#/store/storeHooks';

import { FlightAnnouncement } from '../FlightAnnouncement';
import { FlightStatusBadge } from '../FlightStatusBadge';
import { formatSeats } from './legTexts';

interface InfoItemProps {
  label: string;
  value: string;
}

const InfoItem = ({ label, value }: InfoItemProps) => (
  <View style={styles.detail}>
    <Text variant="caption" tone="secondary">
      {label}
    </Text>
    <Text variant="figure">{value}</Text>
  </View>
);

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  times: LegTimeStatus;
  cart?: CartPNR | null;
  /**
   * With boarding passes, the boarding time and gate are always shown, and only the seats of
   * checked-in travelers.
   */
  hasPasses?: boolean;
  status?: ShownStatus;
  style?: StyleProp<ViewStyle>;
}

export const LegBoardingInfo = ({
  pnr,
  leg,
  times,
  cart = pnr.getCartForLeg(leg.legCode),
  hasPasses = false,
  status,
  style,
}: Props) => {
  const t = useTranslations();
  const market = useConfig();
  const flight = getActiveFlight(leg, times);
  if (!flight) return null;
  const flightStatus = getLegFlightStatus(leg, times.activeSegment);
  const hasArrived = hasLanded(leg) || flightStatus === 'ARRIVED';
  const isNear = times.shouldShowHomeSegmentStatus && !hasArrived && flightStatus !== 'CANCELLED';
  // The card shows the day of the departure. If boarding begins on the evening before, that day is
  // shown, too.
  const boardingDay =
    !isNear && boardsDayBefore(flight)
      ? `${formatDay(getExpectedDeparture(flight)?.subtract(1, 'day'), market.language)}, `
      : '';
  const terminal = hasArrived ? flight.arrivalTerminal : flight.boardingTerminal;
  const flightPosition = leg.segments.indexOf(flight) + 1;
  const hasConnection = leg.segments.length > 1;
  const flightNumber =
    flight === leg.firstFlight || flight.isTJXSegment()
      ? ''
      : `  ${flight.getOperatingFlightNumber()}`;
  const travelers = cart?.getAllTravelers().toArray() ?? [];
  const checkedIn = travelers.filter(({ checkinStatus }) => checkinStatus);
  const seatedTravelers = hasPasses && checkedIn.length > 0 ? checkedIn : travelers;
  const seats = leg.segments.slice(flightPosition - 1).flatMap((segment) => {
    const value = formatSeats(seatedTravelers, segment.segmentCode);
    const route = hasConnection ? ` ${segment.departureAirport} → ${segment.arrivalAirport}` : '';
    const label = t('NATIVE_HOME_CARD_SEATS') + route;
    return value ? <InfoItem key={segment.segmentCode} label={label} value={value} /> : [];
  });
  const showsFlight = Boolean(status) || (isNear && hasConnection);
  const showsBoarding = isNear || hasPasses;
  if (!showsFlight && !showsBoarding && seats.length === 0) return null;
  const boardingTime = getBoardingTime(flight, market.storefront);
  const gate = formatBoardingFlightGate(flight.boardingGate);
  const route = `${flight.departureAirport} → ${flight.arrivalAirport}`;
  return (
    <View style={[styles.details, style]}>
      <FlightAnnouncement leg={leg} times={times} />
      {showsFlight && (
        <View style={[styles.header, styles.wholeRow]}>
          <Icon name="PLANE" color="QV_BRAND_BLUE" size={13} lineHeight={20} />
          <Text variant="strong" style={styles.route}>
            {`${flightPosition}/${leg.segments.length}  ${route}${flightNumber}`}
          </Text>
          {status && <FlightStatusBadge status={status} />}
        </View>
      )}
      {/* Until the flight is near, the route above shows the terminals. */}
      {showsBoarding && (
        <>
          <InfoItem label={t('NATIVE_HOME_CARD_BOARDING')} value={boardingDay + boardingTime} />
          <InfoItem label={t('NATIVE_HOME_CARD_TERMINAL')} value={terminal || '-'} />
          <InfoItem label={t('NATIVE_HOME_CARD_GATE')} value={gate} />
        </>
      )}
      {hasConnection && seats.length > 0 ? (
        <View style={[styles.details, styles.wholeRow]}>{seats}</View>
      ) : (
        seats
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  details: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  route: { flex: 1 },
  detail: { flexShrink: 1 },
  wholeRow: { width: '100%' },
});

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

import { FlightStatusBadge } from '../FlightStatusBadge';
import { formatSeats } from './legTexts';

interface InfoItemProps {
  label: string;
  value: string;
}

const InfoItem = ({ label, value }: InfoItemProps) => (
  <View style={styles.fact}>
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
  /** Whose seats they are: usually those that the travellers have by now. */
  cart?: CartPNR | null;
  /** Whoever has a pass wants to know when and where to board, however far the flight is, and no seats of others. */
  hasPasses?: boolean;
  /** How the flight stands, told beside its place among the flights of the leg. */
  status?: ShownStatus;
  style?: StyleProp<ViewStyle>;
}

/** What a traveller looks up on the way: the seats, and from five hours before also when and where to board. */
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
  // Whoever walks over the border bridge has landed already.
  const isOver = hasLanded(leg) || flightStatus === 'ARRIVED';
  const isNear = times.shouldShowHomeSegmentStatus && !isOver && flightStatus !== 'CANCELLED';
  // Beside the flight's day, that of an earlier evening has to be told.
  const boardingDay =
    !isNear && boardsDayBefore(flight)
      ? `${formatDay(getExpectedDeparture(flight)?.subtract(1, 'day'), market.language)}, `
      : '';
  const terminal = isOver ? flight.arrivalTerminal : flight.boardingTerminal;
  const place = leg.segments.indexOf(flight) + 1;
  const hasConnection = leg.segments.length > 1;
  // The number of the first flight stands above, with the way.
  const number =
    flight === leg.firstFlight || flight.isTJXSegment()
      ? ''
      : `  ${flight.getOperatingFlightNumber()}`;
  const travelers = cart?.getAllTravelers().toArray() ?? [];
  const checkedIn = travelers.filter(({ checkinStatus }) => checkinStatus);
  const seated = hasPasses && checkedIn.length > 0 ? checkedIn : travelers;
  const seats = leg.segments.slice(place - 1).flatMap((segment) => {
    const value = formatSeats(seated, segment.segmentCode);
    const route = hasConnection ? ` ${segment.departureAirport} → ${segment.arrivalAirport}` : '';
    const label = t('NATIVE_HOME_CARD_SEATS') + route;
    return value ? <InfoItem key={segment.segmentCode} label={label} value={value} /> : [];
  });
  const hasHead = Boolean(status) || (isNear && hasConnection);
  const isToBoard = isNear || hasPasses;
  if (!hasHead && !isToBoard && seats.length === 0) return null;
  return (
    <View style={[styles.facts, style]}>
      {hasHead && (
        <View style={[styles.head, styles.wholeRow]}>
          <Icon name="PLANE" color="QV_BRAND_BLUE" size={13} lineHeight={20} />
          <Text variant="strong" style={styles.route}>
            {`${place}/${leg.segments.length}  ${flight.departureAirport} → ${flight.arrivalAirport}${number}`}
          </Text>
          {status && <FlightStatusBadge status={status} />}
        </View>
      )}
      {/* Until then the way above has the terminals. */}
      {isToBoard && (
        <>
          <InfoItem
            label={t('NATIVE_HOME_CARD_BOARDING')}
            value={boardingDay + getBoardingTime(flight, market.storefront)}
          />
          <InfoItem label={t('NATIVE_HOME_CARD_TERMINAL')} value={terminal || '-'} />
          <InfoItem
            label={t('NATIVE_HOME_CARD_GATE')}
            value={formatBoardingFlightGate(flight.boardingGate)}
          />
        </>
      )}
      {/* Those of a connection stand side by side. */}
      {hasConnection && seats.length > 0 ? (
        <View style={[styles.facts, styles.wholeRow]}>{seats}</View>
      ) : (
        seats
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  route: { flex: 1 },
  fact: { flexShrink: 1 },
  wholeRow: { width: '100%' },
});

import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTranslations } from '#/components/text';
import { TerminalTag } from '#/components/trip/TerminalTag';
import { FlightArc } from '#/components/trip/visual-flight-info';
import { formatDateSmallWithYear, handleFormat } from '#/config/dates';
import { colors, scaleWithFont, metrics } from '#/config/theme';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import { Gradient } from '#/platform/gradient';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import type { PassDetails } from './passDetails';

interface RouteEndpointProps {
  code?: string;
  terminal?: string | null;
  reservesTerminalSpace: boolean;
  isArrival?: boolean;
}

const RouteEndpoint = ({
  code = '',
  terminal,
  reservesTerminalSpace,
  isArrival = false,
}: RouteEndpointProps) => {
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );
  return (
    <View style={[styles.end, isArrival && styles.arrival]}>
      <View style={styles.city}>
        <Text variant="caption" tone="secondary" style={isArrival && styles.right}>
          {city}
        </Text>
      </View>
      <Text variant="display">{code}</Text>
      {reservesTerminalSpace && (
        <View style={styles.slot}>
          {code === MEXICO_CITY && <TerminalTag showFullText terminal={terminal} />}
        </View>
      )}
    </View>
  );
};

const InfoItem = ({ title, children }: { title: string; children?: string }) => (
  <View>
    <Text variant="caption" tone="secondary">
      {title}
    </Text>
    <Text variant="figure">{children || '-'}</Text>
  </View>
);

interface Props {
  pass: BoardingPassUIModel;
  details: PassDetails;
}

export const PassFlight = ({
  pass,
  details: { blockedSeat, departure, gate, hasCode, terminal },
}: Props) => {
  const t = useTranslations();
  const { storefront, language } = useConfig();
  const segment = pass.segmentStatus?.segment;
  const reservesTerminalSpace = [segment?.departureAirport, segment?.arrivalAirport].includes(
    MEXICO_CITY,
  );
  return (
    <>
      <Gradient
        colors={[colors.QV_MEDIUM_BLUE, colors.QV_LIGHT_BLUE]}
        to="right"
        style={[styles.row, styles.band]}
      >
        <Text variant="title" tone="inverse">
          norvane
        </Text>
        <Text variant="caption" tone="inverse" style={styles.day}>
          {departure && formatDateSmallWithYear(departure, language)}
        </Text>
        <Text variant="strong" tone="inverse">
          {segment?.getOperatingFlightNumber()}
        </Text>
      </Gradient>
      <View style={styles.route}>
        <RouteEndpoint code={segment?.departureAirport} {...{ terminal, reservesTerminalSpace }} />
        <View style={styles.way}>
          <FlightArc />
        </View>
        <RouteEndpoint
          isArrival
          code={segment?.arrivalAirport}
          terminal={segment?.arrivalTerminal}
          reservesTerminalSpace={reservesTerminalSpace}
        />
      </View>
      <View style={styles.row}>
        <InfoItem title={t('TRANSACT_APP_DEPARTING')}>
          {departure && handleFormat({ date: departure, storefront, language })}
        </InfoItem>
        <InfoItem title={t('INIT_APP_GATE')}>{gate}</InfoItem>
        <InfoItem title={t('NATIVE_BOARDING_PASS_ZONE')}>{pass.zone}</InfoItem>
        <InfoItem title={t('TRANSACT_SEAT')}>
          {[pass.seat.seatCode, blockedSeat].filter(Boolean).join(', ') ||
            (hasCode ? t('NATIVE_BOARDING_PASS_SEAT_AT_GATE') : '')}
        </InfoItem>
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  band: {
    margin: -16,
    marginBottom: 0,
    paddingHorizontal: 16,
    paddingVertical: metrics.isLow ? 6 : 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  day: { flexGrow: 1, textAlign: 'right' },
  route: { flexDirection: 'row', gap: 12 },
  way: { flex: 1, paddingTop: 8 },
  end: { alignItems: 'flex-start', maxWidth: '40%' },
  arrival: { alignItems: 'flex-end' },
  right: { textAlign: 'right' },
  city: { flexGrow: 1, justifyContent: 'flex-end' },
  slot: { minHeight: scaleWithFont(20) },
});

import { memo } from 'react';
import { ActivityIndicator, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { VerticalDivider } from '#/components/layout/VerticalDivider';
import { AccessibleGroup, Text, useTranslations } from '#/components/text';
import { VisualFlightInfo } from '#/components/trip/visual-flight-info';
import { colors } from '#/config/theme';
import { QV } from '#/models/cart/carriers';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { Market } from '#/config/Market';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import type { SegmentStatusUIModel } from '#/models/trips/SegmentStatusUIModel';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { describeLastKnown } from './describeLastKnown';
import { getFlightSchedule, getSegmentLabel, formatFlightNumber } from './segmentTexts';
import { styles } from './FlightStatusResultSegment.styles';
import { getStatusLook, formatTerminalOrGate, type StatusLook } from './segmentStatus';

interface HeaderProps {
  segment: SegmentUIModel;
  look: StatusLook;
  legIndex: number;
  legCount: number;
  loading: boolean;
}

const Header = ({ segment, look, legIndex, legCount, loading }: HeaderProps) => {
  const t = useTranslations();
  return (
    <View style={styles.header}>
      {legCount > 1 && (
        <>
          <Icon name="PLANE" size={14} lineHeight={18} />
          <Text tone="secondary">{`${legIndex}/${legCount}`}</Text>
          <VerticalDivider height={10} />
        </>
      )}
      <Text variant="strong">{formatFlightNumber(segment)}</Text>
      <VerticalDivider height={10} />
      {loading ? (
        <ActivityIndicator aria-hidden color={colors.GREY} size="small" />
      ) : (
        <>
          <View style={[styles.dot, { backgroundColor: colors[look.color] }]} />
          {look.text && (
            <Text variant="strong" color={colors[look.color]} style={styles.status}>
              {t(look.text)}
            </Text>
          )}
        </>
      )}
    </View>
  );
};

const TerminalsAndGates = ({ leg }: { leg: SegmentStatusUIModel }) => {
  const t = useTranslations();
  const places = [
    { terminal: leg.boardingTerminal, gate: leg.boardingGate },
    { terminal: leg.arrivalTerminal, gate: leg.arrivalGate },
  ];
  return (
    <View style={styles.columns}>
      {places.map(({ terminal, gate }, index) => (
        <View key={index} style={index === 1 && styles.atEnd}>
          <Text>
            {t('NATIVE_FLIGHT_STATUS_TERMINAL', { terminal: formatTerminalOrGate(terminal) })}
          </Text>
          <Text>{t('NATIVE_FLIGHT_STATUS_GATE', { gate: formatTerminalOrGate(gate) })}</Text>
        </View>
      ))}
    </View>
  );
};

const Operator = ({ carrier }: { carrier: string }) => {
  const t = useTranslations();
  return (
    <Text variant="caption" tone="secondary" style={styles.operator}>
      {t('NATIVE_FLIGHT_STATUS_OPERATED_BY_CARRIER', {
        carrier: OperatingCarrierNames[carrier] ?? carrier,
      })}
    </Text>
  );
};

interface Props extends Market {
  leg: SegmentStatusUIModel;
  airportsMapModel: AirportsMapUIModel;
  legIndex: number;
  legCount: number;
  isConnected?: boolean;
  loading?: boolean;
  loadingFailed?: boolean;
  knownAt?: number;
}

const FlightStatusResultSegment = ({
  leg,
  airportsMapModel,
  legIndex,
  legCount,
  storefront,
  language,
  isConnected = true,
  loading = false,
  loadingFailed = false,
  knownAt,
}: Props) => {
  const { segment } = leg;
  const isCurrent = isConnected && !loadingFailed;
  const look = getStatusLook(leg.status, isCurrent);
  const market = { storefront, language };
  const { day, departure, arrival, plusDays } = getFlightSchedule(leg, market);
  const label = getSegmentLabel(leg, { ...market, airports: airportsMapModel, status: look.text });
  const lastKnown = isCurrent ? '' : describeLastKnown(leg.status, knownAt, market);
  return (
    <AccessibleGroup
      label={`${label} ${lastKnown}`.trim()}
      style={[styles.segment, legIndex > 1 && styles.laterSegment]}
    >
      <Header {...{ segment, look, legIndex, legCount, loading }} />
      {lastKnown !== '' && (
        <Text variant="caption" tone="secondary">
          {lastKnown}
        </Text>
      )}
      <VisualFlightInfo
        arrivalAirportCode={segment.arrivalAirport ?? ''}
        arrivalTime={arrival}
        date={day}
        departureAirportCode={segment.departureAirport ?? ''}
        departureTime={departure}
        isOutdated={!isCurrent}
        numLegs={legCount - legIndex + 1}
        plusDays={plusDays}
      />
      {segment.operatingCarrier && segment.operatingCarrier !== QV && (
        <Operator carrier={segment.operatingCarrier} />
      )}
      <TerminalsAndGates leg={leg} />
    </AccessibleGroup>
  );
};

export default memo(FlightStatusResultSegment);

import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTexts } from '#/components/text';
import { TerminalTag } from '#/components/trip/TerminalTag';
import { FlightArc } from '#/components/trip/visual-flight-info';
import { formatDateSmallWithYear } from '#/config/dates';
import { colors, growWithType, metrics } from '#/config/theme';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import { Gradient } from '#/platform/gradient';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import type { PassFacts } from './describePass';
import { formatPassTime } from './formatPassTime';

/** Only at this airport do passengers have to choose between terminals far apart. */
const HAS_FAR_TERMINALS = 'MEX';

interface EndProps {
  code?: string;
  terminal?: string | null;
  /** Below one of the codes stands a terminal: then both have room for it, and stand at one height. */
  hasSlot: boolean;
  isArrival?: boolean;
}

const End = ({ code = '', terminal, hasSlot, isArrival = false }: EndProps) => {
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );
  return (
    <View style={[styles.end, isArrival && styles.arrival]}>
      <View style={styles.city}>
        <Text variant="caption" tone="quiet" style={isArrival && styles.right}>
          {city}
        </Text>
      </View>
      <Text variant="display">{code}</Text>
      {hasSlot && (
        <View style={styles.slot}>
          {code === HAS_FAR_TERMINALS && <TerminalTag showFullText terminal={terminal} />}
        </View>
      )}
    </View>
  );
};

const Fact = ({ title, children }: { title: string; children?: string }) => (
  <View>
    <Text variant="caption" tone="quiet">
      {title}
    </Text>
    <Text variant="figure">{children || '-'}</Text>
  </View>
);

interface Props {
  pass: BoardingPassUIModel;
  facts: PassFacts;
}

/** What the traveller looks for: which flight, when, from which gate and on which seat. */
export const PassFlight = ({ pass, facts: { keptFreeSeat, departure, gate, terminal } }: Props) => {
  const t = useTexts();
  const { storefront, language } = useConfig();
  const segment = pass.segmentStatus?.segment;
  const hasSlot = [segment?.departureAirport, segment?.arrivalAirport].includes(HAS_FAR_TERMINALS);
  return (
    <>
      <Gradient
        colors={[colors.QV_MEDIUM_BLUE, colors.QV_LIGHT_BLUE]}
        to="right"
        style={[styles.row, styles.band]}
      >
        <Text variant="title" tone="light">
          norvane
        </Text>
        <Text variant="caption" tone="light" style={styles.day}>
          {departure && formatDateSmallWithYear(departure, language)}
        </Text>
        <Text variant="strong" tone="light">
          {segment?.getOperatingFlightNumber()}
        </Text>
      </Gradient>
      <View style={styles.route}>
        <End code={segment?.departureAirport} {...{ terminal, hasSlot }} />
        <View style={styles.way}>
          <FlightArc />
        </View>
        <End
          isArrival
          code={segment?.arrivalAirport}
          terminal={segment?.arrivalTerminal}
          hasSlot={hasSlot}
        />
      </View>
      <View style={styles.row}>
        <Fact title={t('TRANSACT_APP_DEPARTING')}>
          {departure && formatPassTime({ date: departure, storefront, language })}
        </Fact>
        <Fact title={t('INIT_APP_GATE')}>{gate}</Fact>
        <Fact title={t('NATIVE_BOARDING_PASS_ZONE')}>{pass.zone}</Fact>
        <Fact title={t('TRANSACT_SEAT')}>
          {[pass.seat.seatCode, keptFreeSeat].filter(Boolean).join(', ')}
        </Fact>
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // In large letters the seat takes a line of its own.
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
  // A longer name, on more lines, moves no code.
  city: { flexGrow: 1, justifyContent: 'flex-end' },
  // The tag keeps its distance from what stands beside it in other places.
  slot: { minHeight: growWithType(20) },
});

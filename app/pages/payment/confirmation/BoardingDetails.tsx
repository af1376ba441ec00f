import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { formatSeats } from '#/components/trip/leg-card/legTexts';
import {
  boardsDayBefore,
  formatBoardingFlightGate,
  getBoardingTime,
  getExpectedDeparture,
} from '#/models/trips/boardingTexts';
import { formatDay, getActiveFlight } from '#/models/trips/flightTimes';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { useConfig } from '#/store/storeHooks';
import { useLegTimes } from '#/store/trips/tripHooks';
import { colors } from '#/config/theme';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

export const BoardingDetails = ({ pnr, leg }: Props) => {
  const t = useTranslations();
  const { language, storefront } = useConfig();
  const times = useLegTimes(pnr.pnrCode, leg.legCode);
  const flight = times && getActiveFlight(leg, times);
  if (!flight) return null;
  const evening = boardsDayBefore(flight) && getExpectedDeparture(flight)?.subtract(1, 'day');
  const time = getBoardingTime(flight, storefront);
  const facts = [
    [t('NATIVE_TIMATIC_BOARDING'), evening ? `${formatDay(evening, language)}, ${time}` : time],
    [t('NATIVE_TIMATIC_TERMINAL'), flight.boardingTerminal || '-'],
    [t('NATIVE_TIMATIC_GATE'), formatBoardingFlightGate(flight.boardingGate)],
  ];
  const travelers = pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? [];
  const checkedIn = travelers.filter(({ checkinStatus }) => checkinStatus);
  const hasConnection = leg.segments.length > 1;
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.columns}>
        {facts.map(([name, value], index) => (
          <View key={name} style={[styles.column, index > 0 && styles.next]}>
            <Text variant="caption" tone="secondary" center>
              {name}
            </Text>
            <Text variant="figure" center>
              {value}
            </Text>
          </View>
        ))}
      </View>
      {leg.segments.slice(leg.segments.indexOf(flight)).map((segment) => {
        const seats = formatSeats(checkedIn, segment.segmentCode);
        const route = `${segment.departureAirport} → ${segment.arrivalAirport}`;
        const name = t('NATIVE_HOME_CARD_SEATS');
        return seats ? (
          <AmountRow
            key={segment.segmentCode}
            name={<Text tone="secondary">{hasConnection ? `${name} ${route}` : name}</Text>}
            amount={<Text variant="strong">{seats}</Text>}
          />
        ) : null;
      })}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  columns: { flexDirection: 'row' },
  column: { flex: 1, paddingHorizontal: 4 },
  next: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.GREY_MEDIUM },
});

import { memo, type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { preventLineBreaks, Text, useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { colors, metrics } from '#/config/theme';
import type { Leg } from '#/models/booking/Leg';
import { getLegDetails, type LegDetails } from '#/models/booking/legDetails';
import type { Market } from '#/config/Market';

import { useOptimisticToggle } from '../shared/useOptimisticToggle';
import { LowestPrice } from './LowestPrice';

const Warning = ({ children }: { children: string }) => (
  <View style={styles.warning}>
    <Icon name="WARNING" size={14} lineHeight={17} color="QV_ORANGE" />
    <Text variant="caption" tone="warning" style={styles.warningText}>
      {children}
    </Text>
  </View>
);

const ConnectionSummary = ({ legDetails }: { legDetails: LegDetails }) => {
  const t = useTranslations();
  const { stops, connectionsCities, airportChange, terminalChange, operatedBy } = legDetails;
  const cities = connectionsCities.map(({ city }) => city).join(', ');
  const layoverText = getTextHoursMinutes(legDetails.connectionMinutes || undefined);
  const stopsText =
    stops > 0
      ? t.plural('NATIVE_BOOKING_RESULT_STOPS', stops)
      : t('NATIVE_BOOKING_FILTER_ITEM_NO_STOPS');
  return (
    <>
      <Text variant="caption" tone="secondary">
        {[getTextHoursMinutes(legDetails.travelMinutes), stopsText, cities]
          .filter(Boolean)
          .join(' · ')}
        {layoverText && ` (${preventLineBreaks(layoverText)})`}
      </Text>
      {airportChange && (
        <Warning>
          {t('NATIVE_BOOKING_RESULT_AIRPORT_CHANGE', {
            from: airportChange.from ?? '',
            to: airportChange.to ?? '',
          })}
        </Warning>
      )}
      {terminalChange && (
        <Text variant="caption" tone="secondary">
          {t('NATIVE_BOOKING_RESULT_TERMINAL_CHANGE', { terminals: terminalChange.join(' → ') })}
        </Text>
      )}
      {operatedBy && (
        <Text variant="caption" tone="secondary">
          {operatedBy}
        </Text>
      )}
    </>
  );
};

interface FlightCardProps {
  leg: Leg;
  market: Market;
  isOpen: boolean;
  onPress: (leg: Leg, row: View | null) => Promise<void>;
  children?: ReactNode;
}

export const FlightCard = memo(({ leg, market, isOpen, onPress, children }: FlightCardProps) => {
  const t = useTranslations();
  const row = useRef<View>(null);
  const [looksOpen, press] = useOptimisticToggle(isOpen, () => onPress(leg, row.current));
  const legDetails = getLegDetails(leg);
  const formatTime = (date: string) => preventLineBreaks(handleFormat({ date, ...market }));
  const { arrivalDayOffset } = legDetails;
  return (
    <Card padding={0} fsClass="bki-flightResultItem-itemFlightResult-flrl">
      <Touchable
        ref={row}
        aria-expanded={looksOpen}
        onPress={press}
        style={[styles.flight, looksOpen && styles.open, isOpen && styles.aboveFares]}
      >
        <View style={styles.details}>
          <Text variant="time">
            {`${formatTime(legDetails.departsAt)} – ${formatTime(legDetails.arrivesAt)}`}
            {arrivalDayOffset > 0 && (
              <Text variant="caption" tone="warning">
                {` ${preventLineBreaks(t.plural('NATIVE_DAYS_LATER', arrivalDayOffset))}`}
              </Text>
            )}
          </Text>
          <ConnectionSummary legDetails={legDetails} />
        </View>
        <LowestPrice leg={leg} />
      </Touchable>
      {isOpen && <View style={styles.fares}>{children}</View>}
    </Card>
  );
});

const styles = StyleSheet.create({
  flight: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: metrics.borderRadius },
  open: { backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  aboveFares: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  details: { flex: 1, gap: 2 },
  warning: { flexDirection: 'row', gap: 4 },
  warningText: { flexShrink: 1 },
  fares: { padding: 16, borderTopWidth: 1, borderColor: colors.GREY_LIGHT_EXTRA },
});

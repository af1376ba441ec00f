import { ScrollView, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { AsyncContent } from '#/components/page/AsyncContent';
import { Notice } from '#/components/page/Notice';
import { Skeleton } from '#/components/page/Skeleton';
import type { LoadState } from '#/components/page/useLoad';
import { Text, useTranslations } from '#/components/text';
import { useCallAirlineAction } from '#/components/trip/useCallAirlineAction';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getActiveSegment } from '#/models/trips/legProgress';
import type { CabinSeats, WaitingListState } from '#/reducers/waitingList';

import { toWaitingRows, type WaitingRow } from './waitingRows';

interface RowProps extends WaitingRow {
  hasSeats: boolean;
}

const WaitingPassengerRow = ({ name, queuePosition, seat, hasSeats }: RowProps) => {
  const t = useTranslations();
  const color = queuePosition === undefined ? colors.QV_DARK_BLUE : colors.GREY;
  return (
    <View style={styles.row}>
      <Text variant="strong" color={color} style={styles.position}>
        {queuePosition ?? 'Altiva'}
      </Text>
      <Text color={color} style={styles.name}>
        {name}
      </Text>
      {hasSeats && (
        <View style={styles.seat}>
          {queuePosition === undefined && (
            <Icon name="CHECK_FULL" color="QV_DARK_BLUE" size={12} lineHeight={20} />
          )}
          <Text variant={queuePosition === undefined ? 'strong' : 'body'} color={color}>
            {queuePosition === undefined ? seat : t('NATIVE_WAITINGLIST_SEAT_POSITION_PENDANT')}
          </Text>
        </View>
      )}
    </View>
  );
};

const Seats = ({ reserved, remaining }: CabinSeats) => {
  const t = useTranslations();
  const rows = [
    [t('NATIVE_WAITINGLIST_SEATS_RESERVED'), reserved ?? '-'],
    [t('NATIVE_WAITINGLIST_SEATS_NOT_ASIGNED'), remaining],
  ] as const;
  return (
    <Card style={styles.card}>
      <Text variant="title" level={2}>
        {t('NATIVE_WAITINGLIST_SEAT_AVALIABILITY')}
      </Text>
      {rows.map(([label, count]) => (
        <View key={label} style={styles.row}>
          <Text style={styles.name}>{label}</Text>
          <Text variant="figure">{count}</Text>
        </View>
      ))}
    </Card>
  );
};

interface Props {
  leg?: BookedLegUIModel;
  load: LoadState<WaitingListState['list']>;
  cabin: 'main' | 'altiva';
  isOnList: boolean;
}

export const WaitingListPage = ({ leg, load, cabin, isOnList }: Props) => {
  const t = useTranslations();
  const flight = leg?.segments[getActiveSegment(leg)];
  const callAction = useCallAirlineAction();
  const hasSeats = cabin === 'altiva';
  return (
    <ScrollView contentContainerStyle={styles.page} style={styles.background}>
      {flight && (
        <Text variant="heading" level={2}>
          {`${flight.departureAirport} → ${flight.arrivalAirport}  ${flight.getOperatingFlightNumber()}`}
        </Text>
      )}
      {cabin === 'altiva' && !isOnList && (
        <Notice action={callAction}>{t('NATIVE_WAITINGLIST_NOT_ON_UPGRADES')}</Notice>
      )}
      <AsyncContent load={load} skeleton={<Skeleton borderRadius={16} height={120} />}>
        {({ passengers, seatsAvailability }) => {
          const seats = seatsAvailability.find((entry) => entry.cabin === cabin);
          return (
            <>
              <Card style={styles.card}>
                <View style={styles.row}>
                  <Text variant="title" style={styles.name}>
                    {t('NATIVE_WAITINGLIST_PEOPLE_ON_LIST')}
                  </Text>
                  <Text variant="figure">{passengers.length}</Text>
                </View>
                {passengers.length > 0 && (
                  <View style={styles.row}>
                    <Text variant="caption" tone="secondary" style={styles.position}>
                      {t('NATIVE_WAITINGLIST_SEAT_STATUS')}
                    </Text>
                    <Text variant="caption" tone="secondary" style={styles.name}>
                      {t('NATIVE_WAITINGLIST_SEAT_NAME')}
                    </Text>
                    {hasSeats && (
                      <Text variant="caption" tone="secondary">
                        {t('NATIVE_WAITINGLIST_SEAT_POSITION')}
                      </Text>
                    )}
                  </View>
                )}
                {toWaitingRows(passengers, hasSeats).map((row) => (
                  <WaitingPassengerRow key={row.id} {...row} hasSeats={hasSeats} />
                ))}
              </Card>
              {seats && <Seats {...seats} />}
            </>
          );
        }}
      </AsyncContent>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  background: { backgroundColor: colors.GREY_BACKGROUND },
  page: { gap: 16, padding: 16 },
  card: { ...softShadow, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 28 },
  position: { width: 48 },
  name: { flex: 1 },
  seat: { flexDirection: 'row', gap: 4 },
});

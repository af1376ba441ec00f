import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTranslations } from '#/components/text';
import { BaggageTracker, useIsBagTracked } from '#/components/trip/baggage-tracker';
import { getExpectedArrivalMoment } from '#/models/trips/legMoments';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getNow } from '#/models/trips/dates';
import type { RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';
import { getTripSummary } from '#/store/trips/tripSelectors';
import { getPNRHasDeleteOption } from '#/store/trips/tripStatus';

import { RoundDestinationImage } from '#/components/trip/destination/DestinationImage';
import { TripTravelers } from '../shared/overview/TripTravelers';
import { TripRoute } from '../shared/overview/TripRoute';

const IMAGE_SIZE = 75;

interface Props {
  pnr: PNRUIModel;
  onRemove: (pnr: PNRUIModel) => unknown;
}

const formatTimeSinceEnd = (pnr: PNRUIModel, language: string): string => {
  const lastLeg = pnr.getAllLegs().at(-1);
  const arrival = lastLeg && getExpectedArrivalMoment(lastLeg);
  const now = getNow();
  // The flight may have landed early.
  const end = arrival?.isAfter(now) ? now : arrival;
  return end?.locale(language).from(now) ?? '';
};

export const PreviousTrip = memo(({ pnr, onRemove }: Props) => {
  const t = useTranslations();
  const { pnrCode, lastName } = pnr;
  const language = useSelector(getLanguage);
  const summary = useSelector((state: RootState) => getTripSummary(state, pnr));
  const canRemove = useSelector((state: RootState) => getPNRHasDeleteOption(state, pnrCode));
  const isBagTracked = useIsBagTracked(pnr.getAllLegs()[0]);
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Text variant="strong" tone="secondary" level={2}>{`#${pnrCode}`}</Text>
        <Text tone="secondary">{formatTimeSinceEnd(pnr, language)}</Text>
      </View>
      <View style={styles.trip}>
        <RoundDestinationImage airportCode={summary.arrivalAirport} size={IMAGE_SIZE} />
        <View style={styles.text}>
          <TripRoute summary={summary} />
          <TripTravelers summary={summary} />
        </View>
      </View>
      {isBagTracked && <BaggageTracker previousTrips pnrCode={pnrCode} lastName={lastName} />}
      <ButtonFlat
        accessibilityLabel={`${t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')} ${pnrCode}`}
        isDisabled={!canRemove}
        borderColor="QV_BRAND_BLUE"
        isFullWidth={false}
        onPress={() => onRemove(pnr)}
        style={[styles.remove, !canRemove && styles.dimmed]}
        textColor="QV_BRAND_BLUE"
      >
        {t('NATIVE_MY_TRIPS_REMOVE_TRIP')}
      </ButtonFlat>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { ...softShadow, gap: 12 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  trip: { flexDirection: 'row', gap: 12 },
  text: { flex: 1, gap: 4 },
  remove: { alignSelf: 'flex-end' },
  dimmed: { opacity: 0.4 },
});

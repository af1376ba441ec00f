import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { BridgePassOfLeg } from '#/components/trip/bridge-pass';
import { DocumentNotices } from '#/components/trip/document-notices';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { useFreshStatus } from '#/components/trip/fresh-status';
import { LegFacts, LegRoute } from '#/components/trip/leg-card';
import { CheckInNotice } from '#/components/trip/next-step';
import { LegOffers } from '#/components/trip/offers';
import { useGapReport } from '#/components/trip/useGapReport';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getActiveFlight } from '#/models/trips/flightTimes';
import { isMultiCityTrip } from '#/models/trips/itinerary';
import { getShownStatus, hasLastFlightLeft } from '#/models/trips/legProgress';
import { getTimeToLeg } from '#/models/trips/nextLeg';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getLanguage } from '#/store/sessionSelectors';
import { useLegTimes } from '#/store/trips/tripHooks';

import { LegActions } from '../shared/actions/LegActions';
import { ScheduleChanged } from '../shared/ScheduleChanged';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  onDetail: (leg: BookedLegUIModel) => unknown;
}

/** "Flight 02" of several, counted as people count; a way back has a name of its own. */
const useLegLabel = (pnr: PNRUIModel, leg: BookedLegUIModel): string => {
  const t = useTexts();
  const legs = pnr.getAllLegs();
  const place = legs.findIndex(({ legCode }) => legCode === leg.legCode);
  const flight = t('NATIVE_MY_TRIPS_FLIGHT');
  if (isMultiCityTrip(legs)) return `${flight} ${String(place + 1).padStart(2, '0')}`;
  return place > 0 ? t('NATIVE_MY_TRIPS_RETURN_FLIGHT') : flight;
};

/** A leg of an open trip: when and where, and what can be done for it. */
export const LegSection = memo(({ pnr, leg, onDetail }: Props) => {
  const language = useSelector(getLanguage);
  const times = useLegTimes(pnr.pnrCode, leg.legCode);
  useFreshStatus({ pnr, leg, times });
  const activeSegment = times?.activeSegment;
  useGapReport('Error getting segment in LegOverview', { pnr, leg, activeSegment });
  const label = useLegLabel(pnr, leg);
  const status = getShownStatus(leg, activeSegment);
  const isCancelled = status === 'CANCELLED';
  // Who changes aircraft needs the next pass, and who lands at the border the one for the bridge.
  const isOver = times?.hasLeft && hasLastFlightLeft(leg);
  const openDetail = () => onDetail(leg);

  return (
    <View style={styles.leg}>
      <View style={styles.head}>
        <Text variant="strong" level={3}>
          {label}
        </Text>
        <Text tone="quiet">{getTimeToLeg(leg, language)}</Text>
      </View>
      <Touchable onPress={isCancelled ? undefined : openDetail} style={styles.route}>
        <View style={styles.head}>
          <FlightStatusBadge status={status} />
          <View style={styles.flight}>
            <Text variant="caption" tone="quiet">
              {getActiveFlight(leg, times)?.getOperatingFlightNumber()}
            </Text>
            {!isCancelled && <Icon name="CHEVRON_RIGHT" size={12} lineHeight={17} color="GREY" />}
          </View>
        </View>
        <LegRoute leg={leg} showsTerminal />
      </Touchable>
      {times && <LegFacts pnr={pnr} leg={leg} times={times} />}
      {/* A trip of one leg has told it above. */}
      {pnr.getAllLegs().length > 1 && !isCancelled && <ScheduleChanged leg={leg} />}
      {times && !isOver && !isCancelled && (
        <>
          <LegActions pnr={pnr} leg={leg} onMore={openDetail} />
          <CheckInNotice pnr={pnr} leg={leg} />
          <DocumentNotices pnr={pnr} leg={leg} showsVerified />
          <BridgePassOfLeg bannerType="MY_TRIPS" pnr={pnr} leg={leg} />
          <LegOffers isBrief trip={{ pnr, leg, times }} />
        </>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  leg: {
    gap: 16,
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  route: { gap: 12 },
  flight: { flexDirection: 'row', gap: 6 },
});

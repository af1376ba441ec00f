import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/controls/touchable';
import { Text } from '#/components/text';
import { BridgePassOfLeg } from '#/components/trip/bridge-pass';
import { DetailsSign } from '#/components/trip/DetailsSign';
import { DocumentNotices } from '#/components/trip/document-notices';
import { useFreshStatus } from '#/components/trip/fresh-status';
import { LegFacts, LegRoute, LegTitle } from '#/components/trip/leg-card';
import { CheckInNotice } from '#/components/trip/next-step';
import { LegOffers } from '#/components/trip/offers';
import { useGapReport } from '#/components/trip/useGapReport';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { crossesAfterLanding } from '#/models/trips/bridgePasses';
import { hasLastFlightLeft } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDescriptionToast } from '#/models/trips/scheduleTexts';
import { useLegTimes } from '#/store/trips/tripHooks';

import { LegActions } from '../shared/actions/LegActions';
import { ScheduleChanged } from '../shared/ScheduleChanged';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  onDetail: (leg: BookedLegUIModel) => unknown;
}

/** A leg of an open trip: when and where, and what can be done for it. */
export const LegSection = memo(({ pnr, leg, onDetail }: Props) => {
  const times = useLegTimes(pnr.pnrCode, leg.legCode);
  useFreshStatus({ pnr, leg, times });
  const { activeSegment, status } = times ?? {};
  useGapReport({ pnr, leg, activeSegment }, 'Error getting segment in LegOverview');
  const isCancelled = status === 'CANCELLED';
  // Who changes aircraft needs the next pass, and who lands at the border shows theirs at the bridge.
  const hasMissedNext = leg.isBroken && status === 'ARRIVED';
  const isOver =
    times?.hasLeft && (hasLastFlightLeft(leg) || hasMissedNext) && !crossesAfterLanding(pnr, leg);
  // Whoever waits for a flight in the air looks for its arrival.
  const isFaded = status === 'ARRIVED' && leg.segments.length === 1;
  const hasDetail = !isCancelled && !isFaded;
  const openDetail = () => onDetail(leg);
  // Of several legs the notice at the head of the card does not say which one has moved.
  const legs = pnr.getAllLegs();
  const isChangeTold = legs.length === 1 && Boolean(getDescriptionToast({ allLegs: legs }));

  return (
    // The way back has buttons of the same names.
    <View
      role="group"
      aria-label={`${leg.departureAirportCode} → ${leg.arrivalAirportCode}`}
      style={styles.leg}
    >
      <Touchable
        onPress={hasDetail ? openDetail : undefined}
        style={[styles.route, isFaded && styles.faded]}
      >
        <LegTitle leg={leg} hasPicture />
        <View style={styles.rule} />
        <LegRoute leg={leg} showsTerminals />
        <View style={styles.row}>
          <Text tone="quiet">{leg.firstFlight?.getOperatingFlightNumber()}</Text>
          {hasDetail && <DetailsSign />}
        </View>
      </Touchable>
      {times && <LegFacts {...{ pnr, leg, times, status }} />}
      {!isCancelled && !isChangeTold && <ScheduleChanged leg={leg} />}
      {times && !isOver && !isCancelled && (
        <>
          <LegActions pnr={pnr} leg={leg} onMore={openDetail} />
          <CheckInNotice pnr={pnr} leg={leg} />
          <DocumentNotices pnr={pnr} leg={leg} showsVerified />
          <LegOffers isBrief trip={{ pnr, leg, times }} />
        </>
      )}
      {!isCancelled && <BridgePassOfLeg bannerType="MY_TRIPS" pnr={pnr} leg={leg} />}
    </View>
  );
});

const styles = StyleSheet.create({
  leg: { gap: 16, padding: 16 },
  route: { gap: 12 },
  faded: { opacity: 0.5 },
  rule: { height: 1, backgroundColor: colors.GREY_LIGHT_EXTRA },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
});

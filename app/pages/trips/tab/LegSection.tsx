import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text } from '#/components/text';
import { LegBridgePass } from '#/components/trip/bridge-pass/LegBridgePass';
import { ViewDetailsLabel } from '#/components/trip/ViewDetailsLabel';
import { DocumentNotices } from '#/components/trip/document-notices/DocumentNotices';
import { useFlightStatusPolling } from '#/components/trip/status-polling';
import { LegBoardingInfo, LegRoute, LegTitle } from '#/components/trip/leg-card';
import { CheckInNotice } from '#/components/trip/next-step';
import { LegOffers } from '#/components/trip/offers/LegOffers';
import { LegScheduleChangeNotice } from '#/components/trip/LegScheduleChangeNotice';
import { useReportMissingLegData } from '#/components/trip/useReportMissingLegData';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { crossesAfterLanding } from '#/models/trips/bridgePasses';
import { hasLastFlightLeft } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDescriptionToast } from '#/models/trips/scheduleTexts';
import { useLegTimes } from '#/store/trips/tripHooks';

import { LegActions } from '../shared/actions/LegActions';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  onOpenDetail: (leg: BookedLegUIModel) => unknown;
}

export const LegSection = memo(({ pnr, leg, onOpenDetail }: Props) => {
  const times = useLegTimes(pnr.pnrCode, leg.legCode);
  useFlightStatusPolling({ pnr, leg, times });
  const { activeSegment, status } = times ?? {};
  useReportMissingLegData({ pnr, leg, activeSegment }, 'Error getting segment in LegOverview');
  const isCanceled = status === 'CANCELLED';
  // Travelers who change planes still need the next boarding pass, and those who land at the border
  // need theirs at the bridge.
  const hasMissedNext = leg.needsRebooking && status === 'ARRIVED';
  const isOver =
    times?.hasLeft && (hasLastFlightLeft(leg) || hasMissedNext) && !crossesAfterLanding(pnr, leg);
  const isActive = times && !isOver && !isCanceled;
  // A leg with one flight is faded only after its arrival: until then, people who wait for it look
  // it up here.
  const isFaded = status === 'ARRIVED' && leg.segments.length === 1;
  const hasDetail = !isCanceled && !isFaded;
  const openDetail = () => onOpenDetail(leg);
  // With several legs, the notice at the top of the card does not say which one has changed.
  const legs = pnr.getAllLegs();
  const hasTripNotice = legs.length === 1 && Boolean(getDescriptionToast({ allLegs: legs }));

  return (
    // The return leg has buttons with the same names.
    <View
      role="group"
      aria-label={`${leg.departureAirportCode} → ${leg.arrivalAirportCode}`}
      style={styles.leg}
    >
      <Touchable
        onPress={hasDetail ? openDetail : undefined}
        style={[styles.route, isFaded && styles.faded]}
      >
        <LegTitle leg={leg} hasImage />
        <View style={styles.rule} />
        <LegRoute leg={leg} showsTerminals />
        <View style={styles.row}>
          <Text tone="secondary">{leg.firstFlight?.getOperatingFlightNumber()}</Text>
          {hasDetail && <ViewDetailsLabel />}
        </View>
      </Touchable>
      {times && <LegBoardingInfo {...{ pnr, leg, times, status }} />}
      {!isCanceled && !hasTripNotice && <LegScheduleChangeNotice leg={leg} />}
      {isActive && <LegActions pnr={pnr} leg={leg} onMore={openDetail} />}
      {!isCanceled && <CheckInNotice pnr={pnr} leg={leg} />}
      {isActive && (
        <>
          <DocumentNotices pnr={pnr} leg={leg} showsVerified />
          <LegOffers showsOnlySeatOffer trip={{ pnr, leg, times }} />
        </>
      )}
      {!isCanceled && <LegBridgePass bannerType="MY_TRIPS" pnr={pnr} leg={leg} />}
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

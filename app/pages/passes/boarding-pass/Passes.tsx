import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Pager, { PageTabs } from '#/components/layout/pager';
import { Page } from '#/components/page/Page';
import { useTranslations } from '#/components/text';
import { FlightAnnouncement } from '#/components/trip/FlightAnnouncement';
import { colors } from '#/config/theme';
import type { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getActiveSegment } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { showDialog } from '#/platform/dialog';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { RootState } from '#/store/asyncActions';
import { getLegTimes } from '#/store/trips/legTimes';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

import { CannotCheckInMessage } from './CannotCheckInMessage';
import { getPassDetails } from './passDetails';
import { getPassTabs } from './getPassTabs';
import { PassActions } from './PassActions';
import { PassPage } from './PassPage';
import { useVisiblePass } from './useVisiblePass';

interface Props {
  pnrCode: string;
  legCode: string;
  paxTicketNumber?: string;
  firstTicketNumber?: string;
  imageTrip?: string;
  passes: BoardingPassCollectionUIModel;
  pnr?: PNRUIModel | null;
  leg?: BookedLegUIModel | null;
}

export const Passes = (props: Props) => {
  const { pnrCode, legCode, paxTicketNumber, imageTrip, passes, pnr, leg } = props;
  const t = useTranslations();
  const shownPasses = passes.items.filter(
    ({ ticketNumber }) => !paxTicketNumber || ticketNumber === paxTicketNumber,
  );
  const { pager, index, setVisiblePass, scrollToPass } = useVisiblePass({
    passes: shownPasses,
    firstTicketNumber: props.firstTicketNumber,
    segmentCode: leg?.segments[getActiveSegment(leg)]?.segmentCode,
  });
  const warnWithoutSeat = useEffectEvent(() => {
    const pass = shownPasses[index];
    if (!leg?.isStByGH() || (pass && passes.hasSeat(pass))) return;
    showDialog({
      title: '',
      message: t('NATIVE_BOARDING_PASS_NOT_BOARDING_PASS'),
      buttons: [{ text: t('NATIVE_BUTTON_OK') }],
    });
  });
  useEffect(() => warnWithoutSeat(), []);

  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const departureAirports = new Set(
    passes.items.flatMap(({ segmentStatus }) => segmentStatus?.segment.departureAirport ?? []),
  );
  const paperOnlyAirports = [...departureAirports].filter(
    (code) => !airports.acceptsMobilePasses(code),
  );

  const pass = shownPasses[index];
  const details = pass && getPassDetails(pass, { passes, airports, pnr });
  const times = useTimeAwareSelector((state) => getLegTimes(state, pnrCode, legCode));
  return (
    <Page
      scrollable={false}
      padded={false}
      style={styles.background}
      header={
        <View style={styles.background}>
          {leg && times && <FlightAnnouncement leg={leg} times={times} />}
          {paperOnlyAirports.length > 0 && (
            <CannotCheckInMessage
              customMsg={
                paperOnlyAirports.length > 1
                  ? t('INIT_CANNOT_USE_MOBILE_CHECKIN_MULTI')
                  : t('INIT_CANNOT_USE_MOBILE_CHECKIN', { airportCode: paperOnlyAirports[0]! })
              }
            />
          )}
          {shownPasses.length > 1 && (
            <PageTabs pages={getPassTabs(shownPasses)} index={index} onPress={scrollToPass} />
          )}
        </View>
      }
      footer={
        pass &&
        details?.isMobilePassAccepted && (
          <PassActions {...{ pnrCode, legCode, pass, details, leg, imageTrip }} />
        )
      }
    >
      <Pager showsNeighbors ref={pager} index={index} onPageChange={setVisiblePass}>
        {shownPasses.map((each) => (
          <PassPage
            key={`${each.ticketNumber}${each.segmentStatus?.segment.segmentCode}`}
            {...{ pnrCode, legCode, passes, pnr, leg }}
            pass={each}
          />
        ))}
      </Pager>
    </Page>
  );
};

const styles = StyleSheet.create({ background: { backgroundColor: colors.QV_BRAND_BLUE } });

import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Markdown } from '#/components/content/markdown';
import { Notice } from '#/components/page/Notice';
import { Page } from '#/components/page/Page';
import { useLoad } from '#/components/page/useLoad';
import { Text, useTexts } from '#/components/text';
import { DocumentNotices } from '#/components/trip/document-notices';
import { FlightStatusBadge } from '#/components/trip/flight-status-badge';
import { LegFacts, LegRoute } from '#/components/trip/leg-card';
import { NavigationService } from '#/config/NavigationService';
import type { CallingScreen } from '#/flows/engine/Page';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getLegFlightStatus } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { useLegTimes } from '#/store/trips/tripHooks';
import { getPNRHasDeleteOption } from '#/store/trips/tripStatus';

import { LegActions } from '../shared/actions/LegActions';
import { readOpenedTrip } from '../shared/readOpenedTrip';
import { askToRemoveTrip } from '../shared/removeTrip';
import { Connection } from './Connection';
import { FlightNotifications } from './FlightNotifications';
import { FlightPart } from './FlightPart';
import { getFareLook, isFlexible } from './fareOfFlight';
import { FurtherActions } from './FurtherActions';
import { Passengers } from './Passengers';
import { startEditing } from './startEditing';

interface Props {
  screen: CallingScreen;
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

/** The flights of the leg under the fare that they were bought at. */
const Flights = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTexts();
  const [first] = leg.segments;
  const fare = first && getFareLook(first).name;
  const isFlex = first !== undefined && isFlexible(first);
  return (
    <>
      <View style={styles.fare}>
        <Text variant="heading" level={2}>
          {`${leg.departureAirportCode} → ${leg.arrivalAirportCode}`}
        </Text>
        {fare && <Text variant="strong">{isFlex ? `${t(fare)} Flex` : t(fare)}</Text>}
        {fare && isFlex && <Markdown>{t('NATIVE_FARE_FAMILY_INFO')}</Markdown>}
      </View>
      {leg.segments.map((flight, index) => (
        <Fragment key={flight.segmentCode}>
          <FlightPart flight={flight} />
          {leg.segments[index + 1] && (
            <Connection flight={flight} next={leg.segments[index + 1]!} />
          )}
        </Fragment>
      ))}
    </>
  );
};

/** Everything about a leg: how it stands, what can be done for it, who flies and with what. */
export const LegDetail = ({ screen, pnr, leg }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const { legCode } = leg;
  const { componentId } = screen.props;
  const market = { language: useSelector(getLanguage), storefront: useSelector(getStorefront) };
  const times = useLegTimes(pnrCode, legCode);
  const canRemove = useSelector((state: RootState) => getPNRHasDeleteOption(state, pnrCode));
  const { failure, reload } = useLoad(pnrCode, (send) => send(readOpenedTrip({ pnrCode })));
  const status = getLegFlightStatus(leg, times?.activeSegment);

  const remove = () =>
    dispatch(
      askToRemoveTrip({
        pnr,
        onWork: (isWorking) => {
          if (isWorking) void NavigationService.pop(componentId);
        },
      }),
    );
  return (
    <Page>
      {failure && (
        <Notice
          kind="failure"
          action={{ label: t('NATIVE_SCREEN_FAILURE_RETRY'), onPress: reload }}
        >
          {t('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER')}
        </Notice>
      )}
      <Card style={styles.card}>
        <View style={styles.head}>
          <FlightStatusBadge status={status} />
          <Text variant="caption" tone="quiet">{`#${pnrCode}`}</Text>
        </View>
        <LegRoute leg={leg} {...market} />
        {times && <LegFacts pnr={pnr} leg={leg} times={times} {...market} />}
      </Card>
      {(leg.hasSegmentWithWK() || leg.hasSegmentWithScheduleChanged()) && (
        <Notice kind="warning" title={t('NATIVE_SCHEDULE_CHANGE_DISCLAIMER_TITLE')}>
          {t('NATIVE_SCHEDULE_CHANGE_DISCLAIMER_BODY')}
        </Notice>
      )}
      {leg.hasSegmentWithStatusHeld() && (
        <Notice title={t('NATIVE_CHECKIN_HELD_STATUS_BANNER_TITLE').trim()}>
          {t('NATIVE_CHECKIN_HELD_STATUS_BANNER_CONTENT')}
        </Notice>
      )}
      <DocumentNotices pnr={pnr} leg={leg} />
      <Card style={softShadow}>
        <LegActions screen={screen} pnr={pnr} leg={leg} />
      </Card>
      <FlightNotifications pnr={pnr} leg={leg} />
      <Passengers
        pnr={pnr}
        leg={leg}
        onEdit={() => dispatch(startEditing({ screen, pnrCode, leg }))}
      />
      <Flights leg={leg} />
      <FurtherActions screen={screen} pnr={pnr} leg={leg} />
      {canRemove && (
        <Link containerStyles={styles.remove} onPress={remove}>
          {t('NATIVE_MY_TRIPS_REMOVE_TRIP_TITLE')}
        </Link>
      )}
    </Page>
  );
};

const styles = StyleSheet.create({
  card: { ...softShadow, gap: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  fare: { gap: 4 },
  remove: { alignSelf: 'center' },
});

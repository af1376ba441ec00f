import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import { Text, useTranslations } from '#/components/text';
import { useCallAirlineAction } from '#/components/trip/useCallAirlineAction';
import { handleFormat } from '#/config/dates';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { applyDelayToBridgeWalk } from '#/models/trips/connections';
import { getExpectedDeparture } from '#/models/trips/boardingTexts';
import { formatDay } from '#/models/trips/flightTimes';
import { getHasLegTakenOfOrFlown } from '#/models/trips/legProgress';
import { useConfig } from '#/store/storeHooks';

import { Connection } from './Connection';
import { getFlightFareStyle, isFlexible } from '#/models/trips/flightFare';
import { SegmentCard } from './SegmentCard';

export const Flights = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTranslations();
  const callAction = useCallAirlineAction();
  const market = useConfig();
  const [first] = leg.segments;
  if (!first) return null;
  const fare = getFlightFareStyle(first);
  const isFlex = isFlexible(first);
  const isRefundable = !fare.isGuessed && isFlex && !getHasLegTakenOfOrFlown(leg);
  const departure = getExpectedDeparture(leg.firstFlight ?? first);
  return (
    <>
      <View style={styles.fare}>
        <View style={styles.title}>
          <Text variant="heading" level={2}>
            {t('NATIVE_PAGETITLE_MY_TRIPS_FLIGHT_DETAIL')}
          </Text>
          <Text variant="title">{`${leg.departureAirportCode} → ${leg.arrivalAirportCode}`}</Text>
        </View>
        {!fare.isGuessed && (
          <View style={styles.name}>
            <Icon name={fare.icon} color={fare.color} size={16} lineHeight={20} />
            <Text variant="strong" color={colors[fare.color]}>
              {fare.name && t(fare.name)}
            </Text>
            {isFlex && (
              <Text variant="strong" color={colors.FARE_FLEX_TEXT}>
                Flex
              </Text>
            )}
          </View>
        )}
        {isRefundable && (
          <>
            <Markdown>
              {t('NATIVE_FARE_FAMILY_INFO', {
                time: handleFormat({ date: departure, ...market }),
                day: formatDay(departure, market.language),
              })}
            </Markdown>
            <Link onPress={callAction.onPress}>{callAction.label}</Link>
          </>
        )}
      </View>
      {leg.segments.map((flight, index) => (
        <Fragment key={flight.segmentCode}>
          <SegmentCard flight={applyDelayToBridgeWalk(flight, leg.segments[index - 1])} />
          <Connection color={fare.color} flight={flight} next={leg.segments[index + 1]} />
        </Fragment>
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  fare: { gap: 4 },
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  name: { flexDirection: 'row', gap: 8 },
});

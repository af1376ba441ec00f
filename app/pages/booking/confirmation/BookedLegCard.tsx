import { Image, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import Touchable from '#/components/controls/touchable/Touchable';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { preventLineBreaks, Text, useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { getDisplayAirportCode } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { FareChoiceUIModel } from '#/models/booking/FareChoiceUIModel';
import {
  AltivaLightFareIcons,
  BrandedFareIcons,
  getFareStyle,
} from '#/models/booking/brandedFareStyles';
import { Leg } from '#/models/booking/Leg';
import { getConnectionsCities, getLegDetails } from '#/models/booking/legDetails';
import { toWallClock } from '#/models/trips/dates';
import { formatDay } from '#/models/trips/flightTimes';
import { useConfig } from '#/store/storeHooks';

import { useGenerateTitles } from '../shared/fares';
import { BridgeTimesNote } from '../shared/purchase/BridgeTimesNote';

interface Props {
  cart: BookingShoppingCartUIModel;
  choice: FareChoiceUIModel;
  legIndex: number;
}

interface FareProps {
  leg: Leg;
  choice: FareChoiceUIModel;
  label: string;
}

const FareButton = ({ leg, choice, label }: FareProps) => {
  const fareType = choice.legFare?.fareType ?? '';
  const { title, cartTitle } = useGenerateTitles({
    segments: choice.segments?.collection ?? [],
    fareType,
  });
  const icons = leg.hasAllAltivaLightSegments() ? AltivaLightFareIcons : BrandedFareIcons;
  const icon = icons[fareType] ?? 'FARE_BASIC';
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_FLIGHT_LEG_DETAIL,
      passProps: { leg },
    });
  return (
    <Touchable
      aria-label={`${label}, ${cartTitle}`}
      onPress={open}
      style={[styles.fare, { backgroundColor: getFareStyle(fareType).accent }]}
      hitSlop={{ top: 8, bottom: 8 }}
    >
      {title === 'NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_NAME' ? (
        <Image accessible={false} source={images.ALTIVA_WITHE_COLOR} style={styles.fareIcon} />
      ) : (
        <Icon
          name={icon}
          color="WHITE"
          size={icon === 'FARE_ALTIVA_LIGHT' ? 20 : 25}
          lineHeight={25}
        />
      )}
      <Text variant="strong" tone="inverse">
        {cartTitle}
      </Text>
    </Touchable>
  );
};

export const BookedLegCard = ({ cart, choice, legIndex }: Props) => {
  const t = useTranslations();
  const hasEnoughWidth = useHasEnoughWidth();
  const config = useConfig();
  const segments = choice.segments?.collection ?? [];
  const leg = Leg.create({ segments: choice.segments });
  const legDetails = getLegDetails(leg);
  const formatTime = (date: string) => preventLineBreaks(handleFormat({ date, ...config }));
  const { arrivalDayOffset } = legDetails;
  const formatAirport = (airport: string | null, terminal: string | null) =>
    [getDisplayAirportCode(airport, cart, legIndex), terminal].filter(Boolean).join(' ');
  const stopsText =
    legDetails.stops > 0
      ? t.plural('NATIVE_BOOKING_RESULT_STOPS', legDetails.stops)
      : t('NATIVE_BOOKING_FILTER_ITEM_NO_STOPS');
  const flights = segments
    .filter((segment) => !segment.isTJXSegment())
    .map((segment) => segment.getOperatingFlightNumber());
  const compareCabins = () =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA,
      passProps: { leg, fareType: choice.legFare?.fareType },
    });
  const name = t(
    legIndex > 0
      ? 'NATIVE_BOOKING_CONFIRMATION_SUMMARY_RETURNING_FLIGHT'
      : 'NATIVE_BOOKING_CONFIRMATION_SUMMARY_DEPARTING_FLIGHT',
  );
  const details = t('NATIVE_BOOKING_FLIGHT_DETAILS_TITLE');
  const label = `${details}: ${name}`;
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <Text variant="strong" tone="secondary" level={2}>
        {`${name} · ${formatDay(toWallClock(legDetails.departsAt), config.language)}`}
      </Text>
      <View style={hasEnoughWidth && styles.endpoints}>
        <View>
          <Text variant="time">{formatTime(legDetails.departsAt)}</Text>
          <Text>{formatAirport(legDetails.departureCity, legDetails.departureTerminal)}</Text>
        </View>
        <View style={styles.duration}>
          <Text variant="caption" tone="secondary" center>
            {getTextHoursMinutes(legDetails.travelMinutes)}
          </Text>
          <View aria-hidden style={styles.line} />
          <Text variant="caption" tone="secondary" center>
            {[stopsText, ...getConnectionsCities(segments).map(({ city }) => city)].join(' · ')}
          </Text>
        </View>
        <View style={styles.arrival}>
          <Text variant="time">
            {formatTime(legDetails.arrivesAt)}
            {arrivalDayOffset > 0 && (
              <Text variant="caption" tone="warning">
                {` ${preventLineBreaks(t.plural('NATIVE_DAYS_LATER', arrivalDayOffset))}`}
              </Text>
            )}
          </Text>
          <Text>{formatAirport(legDetails.arrivalCity, legDetails.arrivalTerminal)}</Text>
        </View>
      </View>
      <BridgeTimesNote {...{ cart, leg, legIndex }} />
      <View style={styles.footer}>
        <Text tone="secondary">{flights.join(', ')}</Text>
        <FareButton {...{ leg, choice, label }} />
      </View>
      {legDetails.operatedBy && (
        <Text variant="caption" tone="secondary">
          {legDetails.operatedBy}
        </Text>
      )}
      <Link accessibilityLabel={label} onPress={compareCabins}>
        {details}
      </Link>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: 8 },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  fare: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 16,
  },
  fareIcon: { width: metrics.scale(25), height: metrics.scale(25) },
  endpoints: { flexDirection: 'row', gap: 12 },
  duration: { flexGrow: 1, flexShrink: 1, gap: 4, justifyContent: 'center' },
  line: { borderTopWidth: 1, borderStyle: 'dashed', borderColor: '#0B6BBF' },
  arrival: { alignItems: 'flex-end' },
});

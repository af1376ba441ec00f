import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { tones, useTranslations } from '#/components/text';
import { BoardingTerminalChange } from '#/components/trip/BoardingTerminalChange';
import { CustomsInstruction } from '#/components/trip/CustomsInstruction';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { type ColorKey, colors, fonts } from '#/config/theme';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import { getDepartureTerminal } from '#/models/trips/boardingTexts';
import { getConnectionMinutes, getMissedFlights } from '#/models/trips/connections';
import { type SegmentUIModel, TJX } from '#/models/trips/SegmentUIModel';
import type { RootState } from '#/store/asyncActions';

interface ConnectingFlights {
  flight: SegmentUIModel;
  next: SegmentUIModel;
}

export const getTerminalChange = ({ flight, next }: ConnectingFlights) => {
  const arrivalTerminal = flight.arrivalTerminal;
  const departureTerminal = getDepartureTerminal(next);
  const isInCity = flight.arrivalAirport === MEXICO_CITY && next.departureAirport === MEXICO_CITY;
  const hasTime =
    flight.layoverToNextSegmentsInMinutes === undefined || getConnectionMinutes(flight, next) > 0;
  if (!isInCity || !hasTime || !arrivalTerminal || !departureTerminal) return undefined;
  return arrivalTerminal === departureTerminal ? undefined : { arrivalTerminal, departureTerminal };
};

const DashedLine = ({ color }: { color: ColorKey }) => (
  <View aria-hidden style={styles.dashes}>
    <View style={[styles.frame, { borderColor: colors[color] }]} />
  </View>
);

interface Props {
  flight: SegmentUIModel;
  next?: SegmentUIModel;
  color: ColorKey;
}

export const Connection = ({ color, flight, next }: Props) => {
  const t = useTranslations();
  const code = flight.arrivalAirport ?? '';
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );

  if (flight.departureAirport === TJX || next?.arrivalAirport === TJX) {
    return (
      <View style={styles.wait}>
        <DashedLine color={color} />
        <Icon name="WALKING_MAN" color="GREY" size={16} lineHeight={20} />
        <View style={styles.text}>
          <Markdown styles={{ paragraph: tones.secondary, strong: { color: colors[color] } }}>
            {t('NATIVE_FLIGHT_DETAIL_ZIV_TIME')}
          </Markdown>
        </View>
      </View>
    );
  }
  // Travelers do not wait for a flight that is canceled or that they have missed.
  if (!next || flight.isCanceled() || next.isCanceled()) return null;
  if (getMissedFlights([flight, next]).length > 0) return null;
  const layover = getConnectionMinutes(flight, next);
  const change = getTerminalChange({ flight, next });
  if (change) {
    return (
      <View style={styles.wait}>
        <DashedLine color={color} />
        <Card padding={0} style={styles.change}>
          <BoardingTerminalChange
            {...change}
            layoverTime={layover}
            landsAt={flight.estimatedArrivalTime ?? flight.arrivalDateTime}
            flights={[flight, next]}
          />
        </Card>
      </View>
    );
  }
  if (layover <= 0) return null;
  return (
    <View style={styles.wait}>
      <DashedLine color={color} />
      <Icon name="CLOCK" color="GREY" size={16} lineHeight={20} />
      <View style={styles.text}>
        <Markdown
          styles={{ paragraph: tones.secondary, strong: { color: colors[color] }, em: styles.city }}
        >
          {t('NATIVE_TERMINAL_CHANGE_DETAIL_LAYOVER_DURATION', {
            layover: `**${getTextHoursMinutes(layover)}**`,
            city: `*${[city, code].filter(Boolean).join(' - ')}*`,
          })}
        </Markdown>
        <CustomsInstruction flights={[flight, next]} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  wait: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 18 },
  text: { flex: 1 },
  city: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM, fontStyle: 'normal' },
  change: { ...softShadow, flex: 1 },
  dashes: {
    alignSelf: 'stretch',
    width: 4,
    minHeight: 44,
    marginVertical: -12,
    marginRight: 8,
    overflow: 'hidden',
  },
  /**
   * Phones never dash a single side of a border, so only the left side of this frame is visible.
   */
  frame: {
    position: 'absolute',
    top: -4,
    bottom: -4,
    width: 20,
    borderWidth: 4,
    borderStyle: 'dashed',
  },
});

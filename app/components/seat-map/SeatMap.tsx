import { Fragment, memo, useCallback, useDeferredValue, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useStableCallback } from '#/components/form/useStableCallback';
import { Text, useTexts } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { useSinglePress } from '#/platform/touch/useSinglePress';

import { drawingTypeOf } from './aircraft';
import { layCabin } from './cabin';
import { CabinNote } from './CabinNote';
import { Fuselage } from './Fuselage';
import { Rows } from './Rows';
import { SeatLegend } from './SeatLegend';
import { placeSeats, type SeatPress } from './seatPlaces';
import type { SeatState } from './seatRules';
import { SectionHeading } from './SectionHeading';
import { cabinOf } from './sectionTexts';
import { useScrollToSeat } from './useScrollToSeat';
import { useSeatLabel } from './useSeatLabel';

interface Props {
  /** One that `isDrawn`. */
  seatmap: SeatmapUIModel;
  /** Tells what each seat is for the traveller who chooses. A new function draws the changed seats anew. */
  stateOf: (seat: SeatUIModel, sectionCode: string) => SeatState;
  onPress: (press: SeatPress) => void;
  /** The seat that the open panel is about. */
  pressed?: string | null;
  /** Another seat to scroll to, such as that of a traveller who was just picked; at first a free one. */
  shown?: string | null;
  flightNumber: string;
  /** The line beside the name of a part of the cabin. */
  priceOf?: (sectionCode: string) => string | undefined;
  /** Opens what there is to say about a part of the cabin. */
  onShowSection?: (sectionCode: string) => void;
  /** Why some free seats are not for this traveller. */
  barredText?: string;
}

/** They fill the highest phone. */
const FIRST_SECTIONS = 2;

/** Whether there is a cabin to show for the flight. */
export const isDrawn = (seatmap?: SeatmapUIModel | null): seatmap is SeatmapUIModel =>
  Boolean(seatmap?.isAvailable && drawingTypeOf(seatmap.segment.aircraftType));

/** The picture that follows a press on another flight leaves it as it is. */
const Flight = memo((props: Props) => {
  const { seatmap, stateOf, onPress, pressed, shown, priceOf, onShowSection } = props;
  const { flightNumber, barredText } = props;
  const cabin = useMemo(() => layCabin(seatmap, metrics.width), [seatmap]);
  const seats = useMemo(() => placeSeats(cabin), [cabin]);
  const labelOf = useSeatLabel(barredText);
  const firstFree = () =>
    [...seats.values()].find(({ seat, sectionCode }) => {
      const { look, isElsewhere } = stateOf(seat, sectionCode);
      return look === 'free' && !isElsewhere;
    });
  const [start] = useState(firstFree);
  const { scroller, measure, measureSection } = useScrollToSeat(
    seats.get(pressed ?? ''),
    seats.get(shown ?? ''),
    start,
  );

  // All seats are one control, so that a second tap does not press what the first has opened.
  const touched = useRef('');
  const report = useStableCallback(
    useSinglePress(() => {
      const seat = seats.get(touched.current);
      if (seat) onPress(seat);
    }, 0),
  );
  const press = useCallback(
    (code: string, event: unknown) => {
      touched.current = code;
      report(event as Parameters<typeof report>[0]);
    },
    [report],
  );

  // The front is there at once, and the rest before anybody has scrolled to it.
  const isWhole = useDeferredValue(true, false);
  const front = cabinOf(seatmap);
  const drawing = drawingTypeOf(seatmap.segment.aircraftType);
  if (!cabin || !drawing) return null;

  const entry = pressed ?? firstFree()?.seat.code;
  const beds = drawing === 'AIRCRAFT_787_900' ? 'inTurn' : 'alike';

  return (
    <ScrollView
      ref={scroller}
      style={styles.scroller}
      contentContainerStyle={styles.content}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
      onLayout={({ nativeEvent }) => measure({ height: nativeEvent.layout.height })}
    >
      <Fuselage
        {...{ drawing, cabin }}
        nose={<Nose {...{ seatmap, flightNumber, barredText }} />}
        onLayout={(top) => measure({ cabin: top })}
      >
        {cabin.sections.slice(0, isWhole ? undefined : FIRST_SECTIONS).map((section, index) => {
          const { code } = section;
          const ifHere = (seat?: string | null) =>
            seats.get(seat ?? '')?.section === index ? seat : undefined;
          return (
            <Fragment key={code + section.rows[0]?.row.code}>
              <SectionHeading
                {...{ code, cabin: front, price: priceOf?.(code), onShowMore: onShowSection }}
              />
              {code === 'FIRST_CLASS' && <CabinNote cabin={front} />}
              <View onLayout={({ nativeEvent }) => measureSection(index, nativeEvent.layout.y)}>
                <Rows
                  {...{ section, stateOf, labelOf }}
                  beds={code === 'FIRST_CLASS' && front === 'ALTIVA_ONE' ? beds : undefined}
                  pressed={ifHere(pressed)}
                  entry={ifHere(entry)}
                  onPress={press}
                />
              </View>
            </Fragment>
          );
        })}
      </Fuselage>
    </ScrollView>
  );
});

/**
 * The cabin of one flight, with a button for each seat that can be chosen. That of another flight follows one picture
 * after its name above, which so answers the press at once.
 */
export const SeatMap = (props: Props) => {
  const flight = <Flight key={props.seatmap.segment.segmentCode} {...props} />;
  const before = useDeferredValue(flight);
  return before.key === flight.key ? flight : before;
};

type NoseProps = Pick<Props, 'seatmap' | 'flightNumber' | 'barredText'>;

/** The flight, and the signs of its seats. */
const Nose = memo(({ seatmap, flightNumber, barredText }: NoseProps) => {
  const t = useTexts();
  const { aircraftType = '' } = seatmap.segment;
  const model = AIRCRAFT_MODEL_BY_TYPE[aircraftType] ?? aircraftType;
  return (
    <View style={styles.nose}>
      <Text variant="strong" center>
        {`${t('NATIVE_SEAT_SELECTION_FLIGHT')} ${flightNumber}`}
      </Text>
      <Text variant="caption" tone="quiet" center>
        {`${t('NATIVE_SEAT_SELECTION_AIRCRAFT')}: ${model}`}
      </Text>
      <SeatLegend barredText={barredText} />
    </View>
  );
});

const styles = StyleSheet.create({
  scroller: { flex: 1, backgroundColor: colors.GREY_BLUE_LIGHT },
  content: { alignItems: 'center', overflow: 'hidden' },
  nose: { gap: 6, maxWidth: '78%', paddingBottom: 4 },
});

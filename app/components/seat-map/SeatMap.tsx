import { Fragment, useCallback, useEffect, useMemo, useRef } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';

import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, metrics } from '#/config/theme';
import type { SeatmapRowUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { useSinglePress } from '#/platform/touch/useSinglePress';

import { drawingTypeOf } from './aircraft';
import { layCabin, offsetOf } from './cabin';
import { CabinNote } from './CabinNote';
import { Fuselage } from './Fuselage';
import { Rows } from './Rows';
import { SeatLegend } from './SeatLegend';
import type { SeatState } from './seatRules';
import { SectionHeading } from './SectionHeading';
import { cabinKindOf } from './sectionTexts';

export interface SeatPress {
  seat: SeatUIModel;
  row: SeatmapRowUIModel;
  sectionCode: string;
  /** The middle of the seat, from the left of the window. */
  x: number;
}

interface Props {
  /** Drawn only where `isDrawn` holds. */
  seatmap: SeatmapUIModel;
  /** Tells what each seat is for the traveller who chooses. A new function draws the changed seats anew. */
  stateOf: (seat: SeatUIModel, sectionCode: string) => SeatState;
  /** Keeps its identity, as do the other functions. */
  onPress: (press: SeatPress) => void;
  /** The seat that the open panel is about. */
  pressed?: string | null;
  /** A seat to scroll to, such as that of a traveller who was just picked. */
  shown?: string | null;
  flightNumber: string;
  /** The line beside the name of a part of the cabin. */
  priceOf?: (sectionCode: string) => string | undefined;
  /** Opens what there is to say about a part of the cabin. */
  onShowSection?: (sectionCode: string) => void;
  /** Why some free seats are not for this traveller. */
  barredText?: string;
}

const places = {
  isWindowSeat: 'TRANSACT_WINDOW_SEAT',
  isAisleSeat: 'TRANSACT_AISLE_SEAT',
} as const;

/** Whether the cabin of the segment can be shown. */
export const isDrawn = (seatmap?: SeatmapUIModel | null): seatmap is SeatmapUIModel =>
  Boolean(seatmap && layCabin(seatmap, metrics.width));

/** Below a seat that is scrolled to. */
const MARGIN = 24;

/** The cabin of one flight, with a button for each seat that can be chosen. */
export const SeatMap = (props: Props) => {
  const { seatmap, stateOf, onPress, pressed, shown, priceOf, onShowSection, barredText } = props;
  const t = useTexts();
  const cabin = useMemo(() => layCabin(seatmap, metrics.width), [seatmap]);
  const kind = cabinKindOf(seatmap);
  const { aircraftType } = seatmap.segment;
  const drawing = drawingTypeOf(aircraftType);

  const labelOf = useCallback(
    ({ code, choice }: SeatUIModel, { look, name, price }: SeatState) => {
      const where = choice?.isWindowSeat
        ? t(places.isWindowSeat)
        : t(choice?.isAisleSeat ? places.isAisleSeat : 'TRANSACT_MIDDLE_SEAT');
      const money =
        price && `${MessageFormat.formatCurrency(price.total)} ${price.currencyCode ?? ''}`;
      const more = look === 'barred' ? barredText : (name ?? money);
      return [code, where.toLowerCase(), more].filter(Boolean).join(', ');
    },
    [t, barredText],
  );

  /** Each seat with its row, and how far it lies from the top of its section's rows. */
  const seats = useMemo(() => {
    const found = new Map<string, SeatPress & { section: number; top: number; height: number }>();
    cabin?.sections.forEach((section, index) => {
      section.rows.forEach(({ row, places: inRow }, rowIndex) => {
        inRow.forEach((seat, place) => {
          if (typeof seat === 'string') return;
          const x = metrics.width / 2 + offsetOf(section, inRow, place);
          const top = rowIndex * section.pitch;
          const { code: sectionCode, pitch: height } = section;
          found.set(seat.code, { seat, row, sectionCode, x, section: index, top, height });
        });
      });
    });
    return found;
  }, [cabin]);

  const touched = useRef('');
  const report = useSinglePress(() => {
    const seat = seats.get(touched.current);
    if (seat) onPress({ seat: seat.seat, row: seat.row, sectionCode: seat.sectionCode, x: seat.x });
  });
  const latestReport = useRef(report);
  useEffect(() => void (latestReport.current = report));
  const press = useCallback((code: string, event: unknown) => {
    touched.current = code;
    latestReport.current(event as Parameters<typeof report>[0]);
  }, []);

  const scroller = useRef<ScrollView>(null);
  const view = useRef({ offset: 0, height: 0, cabin: 0, sections: [] as number[] });
  const inView = pressed ?? shown;
  const bringIntoView = useCallback(() => {
    const seat = seats.get(inView ?? '');
    const { offset, height, cabin: top, sections } = view.current;
    if (!seat || !height || sections[seat.section] === undefined) return;
    const begin = top + sections[seat.section]! + seat.top;
    const end = begin + seat.height + MARGIN;
    if (begin < offset) scroller.current?.scrollTo({ y: begin - MARGIN });
    else if (end > offset + height) scroller.current?.scrollTo({ y: end - height });
  }, [seats, inView]);
  useEffect(bringIntoView, [bringIntoView]);

  if (!cabin || !drawing) return null;

  const entry = pressed ?? [...seats.values()].find(isOpen(stateOf))?.seat.code;
  const beds = kind === 'one' ? (drawing === 'AIRCRAFT_787_900' ? 'inTurn' : 'alike') : undefined;
  const nose = (
    <View style={[styles.nose, { maxWidth: cabin.width * 0.8 }]}>
      <Text
        variant="strong"
        center
      >{`${t('NATIVE_SEAT_SELECTION_FLIGHT')} ${props.flightNumber}`}</Text>
      <Text variant="caption" tone="quiet" center>
        {`${t('NATIVE_SEAT_SELECTION_AIRCRAFT')}: ${AIRCRAFT_MODEL_BY_TYPE[aircraftType ?? ''] ?? aircraftType}`}
      </Text>
      <SeatLegend barredText={barredText} />
    </View>
  );

  return (
    <ScrollView
      ref={scroller}
      style={styles.scroller}
      contentContainerStyle={styles.content}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
        view.current.offset = nativeEvent.contentOffset.y;
      }}
      onLayout={({ nativeEvent }) => {
        view.current.height = nativeEvent.layout.height;
        bringIntoView();
      }}
    >
      <Fuselage {...{ drawing, cabin, nose }} onLayout={(y) => (view.current.cabin = y)}>
        {cabin.sections.map((section, index) => {
          const inSection = (code?: string | null) =>
            seats.get(code ?? '')?.section === index ? code : undefined;
          return (
            <Fragment key={section.code + section.rows[0]?.row.code}>
              <SectionHeading
                code={section.code}
                cabin={kind}
                price={priceOf?.(section.code)}
                onShowMore={onShowSection}
              />
              {section.code === 'FIRST_CLASS' && <CabinNote cabin={kind} />}
              <View
                style={styles.rows}
                onLayout={({ nativeEvent }) => {
                  view.current.sections[index] = nativeEvent.layout.y;
                  bringIntoView();
                }}
              >
                <Rows
                  section={section}
                  beds={section.code === 'FIRST_CLASS' ? beds : undefined}
                  stateOf={stateOf}
                  labelOf={labelOf}
                  pressed={inSection(pressed)}
                  entry={inSection(entry)}
                  onPress={press}
                />
              </View>
            </Fragment>
          );
        })}
      </Fuselage>
    </ScrollView>
  );
};

const isOpen =
  (stateOf: Props['stateOf']) =>
  ({ seat, sectionCode }: SeatPress): boolean =>
    stateOf(seat, sectionCode).look === 'free';

const styles = StyleSheet.create({
  scroller: { flex: 1, backgroundColor: colors.GREY_BLUE_LIGHT },
  content: { alignItems: 'center', overflow: 'hidden' },
  nose: { gap: 6, paddingBottom: 4 },
  rows: { paddingBottom: 4 },
});

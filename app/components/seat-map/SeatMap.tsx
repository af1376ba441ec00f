import { memo, useCallback, useDeferredValue, useMemo, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';

import { useStableCallback } from '#/components/page/useStableCallback';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { getFontScale } from '#/platform/font-scale';
import { useSinglePress } from '#/platform/touch/useSinglePress';

import { type DrawingType, getDrawingType } from './aircraft';
import { type Cabin, buildCabin, NOTE_HEIGHT } from './cabin';
import { CabinNote } from './CabinNote';
import { Fuselage } from './Fuselage';
import { SeatLegend } from './SeatLegend';
import type { SeatButtonProps } from './seatLooks';
import { getSeatPositions, type SeatPress } from './seatPositions';
import type { SeatState } from './seatRules';
import { SeatSelectionContext, CabinSectionView } from './CabinSectionView';
import { getSeatmapPremiumCabin } from './sectionTexts';
import { useScrollToSeat } from './useScrollToSeat';
import { useSeatLabel } from './useSeatLabel';

interface Props {
  /** One that `canShowSeatmap`. */
  seatmap: SeatmapUIModel;
  /** Tells what each seat is for the traveller who chooses. A new function draws the changed seats anew. */
  getSeatState: (seat: SeatUIModel, sectionCode: string) => SeatState;
  onPress: (press: SeatPress) => void;
  /** The seat that the open panel is about. */
  pressed?: string | null;
  /** Another seat to scroll to, such as that of a traveller who was just picked; at first a free one. */
  shown?: string | null;
  flightNumber: string;
  /** The line beside the name of a part of the cabin. */
  getSectionPrice?: (sectionCode: string) => string | undefined;
  /** Opens what there is to say about a part of the cabin. */
  onShowSection?: (sectionCode: string) => void;
  /** Why some free seats are not for this traveller. */
  restrictedText?: string;
}

/** They fill the highest phone. */
const INITIAL_SECTION_COUNT = 2;

/** Whether there is a cabin to show for the flight. */
export const canShowSeatmap = (seatmap?: SeatmapUIModel | null): seatmap is SeatmapUIModel =>
  Boolean(seatmap?.isAvailable && getDrawingType(seatmap.segment.aircraftType));

/** On a low window and in larger letters it takes no room from the seats, and stands among them. */
const hasFloatingNote = (seatmap: SeatmapUIModel): boolean =>
  getSeatmapPremiumCabin(seatmap) !== 'ALTIVA' && !metrics.isLow && getFontScale() <= 1;

type Scrolling = ReturnType<typeof useScrollToSeat>;
type FlightDescription = Pick<
  Props,
  'seatmap' | 'flightNumber' | 'restrictedText' | 'onShowSection'
>;

interface AircraftProps extends Scrolling, FlightDescription {
  cabin: Cabin;
  drawing: DrawingType;
  onPress: SeatButtonProps['onPress'];
}

/** All that stays as it is while seats are chosen. */
const Aircraft = memo((props: AircraftProps) => {
  const { seatmap, flightNumber, restrictedText, cabin, drawing, measure } = props;
  // The front is there at once, and the rest before anybody has scrolled to it.
  const isWhole = useDeferredValue(true, false);
  const premiumCabin = getSeatmapPremiumCabin(seatmap);
  const floats = hasFloatingNote(seatmap);
  const { aircraftType } = seatmap.segment;
  return (
    <View style={styles.scroller}>
      {floats && <CabinNote cabin={premiumCabin} aircraftType={aircraftType} isFloating />}
      <ScrollView
        ref={props.scrollRef}
        style={styles.scroller}
        contentContainerStyle={[styles.content, floats && styles.belowNote]}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
        onLayout={({ nativeEvent }) => measure({ height: nativeEvent.layout.height })}
      >
        <Fuselage
          {...{ drawing, cabin }}
          nose={<Nose {...{ seatmap, flightNumber, restrictedText }} />}
          onLayout={(top) => measure({ cabin: top })}
        >
          {cabin.sections
            .slice(0, isWhole ? undefined : INITIAL_SECTION_COUNT)
            .map((section, index) => (
              <CabinSectionView
                key={section.code + section.rows[0]?.row.code}
                {...{ section, index, premiumCabin }}
                note={
                  floats ? undefined : (
                    <CabinNote cabin={premiumCabin} aircraftType={aircraftType} />
                  )
                }
                bedLayout={drawing === 'AIRCRAFT_787_900' ? 'inTurn' : 'alike'}
                onPress={props.onPress}
                onShowMore={props.onShowSection}
                onLayout={props.measureSection}
              />
            ))}
        </Fuselage>
      </ScrollView>
    </View>
  );
});

/** The picture that follows a press on another flight leaves it as it is. */
const Flight = memo((props: Props) => {
  const { seatmap, getSeatState, onPress, pressed, shown, getSectionPrice } = props;
  const { flightNumber, restrictedText, onShowSection } = props;
  const cabin = useMemo(() => buildCabin(seatmap, metrics.width), [seatmap]);
  const seats = useMemo(() => getSeatPositions(cabin), [cabin]);
  const getSeatLabel = useSeatLabel(restrictedText);
  const firstFree = () =>
    [...seats.values()].find(({ seat, sectionCode }) => {
      const { look, isInOtherCabin } = getSeatState(seat, sectionCode);
      return look === 'free' && !isInOtherCabin;
    });
  const [start] = useState(firstFree);
  const pressedSeat = seats.get(pressed ?? '');
  const covered = hasFloatingNote(seatmap) ? NOTE_HEIGHT : 0;
  const scrolling = useScrollToSeat(pressedSeat, seats.get(shown ?? ''), start, covered);

  // All seats are one control, so that a second tap does not press what the first has opened.
  const touched = useRef('');
  const reportTouched = () => {
    const seat = seats.get(touched.current);
    if (seat) onPress(seat);
  };
  const report = useStableCallback(useSinglePress(reportTouched, 0));
  // A double tap on one seat opens its panel, and does not close it again.
  const reportAgain = useStableCallback(useSinglePress(reportTouched));
  const press = useCallback(
    (code: string, event: unknown) => {
      const tell = code === touched.current ? reportAgain : report;
      touched.current = code;
      tell(event as Parameters<typeof report>[0]);
    },
    [report, reportAgain],
  );

  const drawing = getDrawingType(seatmap.segment.aircraftType);
  if (!cabin || !drawing) return null;

  const entry = pressedSeat ?? firstFree();
  return (
    <SeatSelectionContext
      value={{ getSeatState, getSeatLabel, getSectionPrice, pressed: pressedSeat, entry }}
    >
      <Aircraft
        {...{ seatmap, flightNumber, restrictedText, onShowSection, cabin, drawing }}
        {...scrolling}
        onPress={press}
      />
    </SeatSelectionContext>
  );
});

/**
 * The cabin of one flight, with a button for each seat that can be chosen. Another flight, and what the seats are for
 * the next traveller, follow one picture after the names above, which so answer the press at once.
 */
export const SeatMap = (props: Props) => {
  // A press in the meantime is that of whoever chooses by now.
  const onPress = useStableCallback(props.onPress);
  const before = useDeferredValue(props);
  const codeOf = ({ seatmap }: Props) => seatmap.segment.segmentCode;
  const isSame = codeOf(before) === codeOf(props) && before.getSeatState === props.getSeatState;
  const shown = isSame ? props : before;
  return <Flight key={codeOf(shown)} {...shown} onPress={onPress} />;
};

type NoseProps = Pick<Props, 'seatmap' | 'flightNumber' | 'restrictedText'>;

/** The flight, and the signs of its seats. */
const Nose = memo(({ seatmap, flightNumber, restrictedText }: NoseProps) => {
  const t = useTranslations();
  const { aircraftType = '' } = seatmap.segment;
  const model = AIRCRAFT_MODEL_BY_TYPE[aircraftType] ?? aircraftType;
  const names = {
    ALTIVA: `${t('NATIVE_SEAT_SELECTION_AIRCRAFT')}: ${model}`,
    ALTIVA_LIGHT: `Boeing ${model}`,
    ALTIVA_ONE: `Boeing ${model}`,
  };
  return (
    <View style={styles.nose}>
      <Text variant="strong" center>
        {`${t('NATIVE_SEAT_SELECTION_FLIGHT')} ${flightNumber}`}
      </Text>
      <Text variant="caption" tone="quiet" center>
        {names[getSeatmapPremiumCabin(seatmap)]}
      </Text>
      <SeatLegend barredText={restrictedText} />
    </View>
  );
});

const styles = StyleSheet.create({
  scroller: {
    flex: 1,
    backgroundColor: colors.GREY_BLUE_LIGHT,
    // Browsers would follow the tail, which moves away as the rest of the cabin is drawn.
    ...Platform.select({ web: { overflowAnchor: 'none' } }),
  },
  content: { alignItems: 'center', overflow: 'hidden' },
  belowNote: { paddingTop: NOTE_HEIGHT },
  nose: { gap: 6, maxWidth: '78%', paddingBottom: 4 },
});

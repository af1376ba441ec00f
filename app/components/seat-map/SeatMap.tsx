import { memo, useCallback, useDeferredValue, useMemo, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';

import { useStableCallback } from '#/components/page/useStableCallback';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { fareFamilyTypes } from '#/models/trips/fareFamilies';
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
  seatmap: SeatmapUIModel;
  /**
   * Returns how a seat looks for the traveler who is selecting. A new function re-renders the seats
   * that have changed.
   */
  getSeatState: (seat: SeatUIModel, sectionCode: string) => SeatState;
  onPress: (press: SeatPress) => void;
  pressed?: string | null;
  /**
   * Code of another seat to scroll to, such as that of a traveler who was just selected. Without
   * it, the map opens at a free seat.
   */
  scrollToSeat?: string | null;
  flightNumber: string;
  getSectionPrice?: (sectionCode: string) => string | undefined;
  onShowSection?: (sectionCode: string) => void;
  restrictionReason?: string;
}

const INITIAL_SECTION_COUNT = 2;

const LOW_FARES: readonly string[] = [fareFamilyTypes.BASIC, fareFamilyTypes.CLASSIC];

const hasSeats = ({ sections }: SeatmapUIModel): boolean =>
  sections.some(({ rows }) => rows.some(({ seats }) => seats.length > 0));

/**
 * With a low fare, travelers can select a seat even if the airline calls the seat map unavailable.
 */
export const canShowSeatmap = (
  seatmap?: SeatmapUIModel | null,
  fareFamily = '',
): seatmap is SeatmapUIModel =>
  Boolean(
    seatmap &&
    (seatmap.isAvailable || (LOW_FARES.includes(fareFamily) && hasSeats(seatmap))) &&
    getDrawingType(seatmap.segment.aircraftType),
  );

/**
 * In a low window or with large text, the note scrolls with the seats, so that it takes no space
 * from them.
 */
const hasFloatingNote = (seatmap: SeatmapUIModel): boolean =>
  getSeatmapPremiumCabin(seatmap) !== 'ALTIVA' && !metrics.isLow && getFontScale() <= 1;

type Scrolling = ReturnType<typeof useScrollToSeat>;
type FlightDescription = Pick<
  Props,
  'seatmap' | 'flightNumber' | 'restrictionReason' | 'onShowSection'
>;

interface AircraftProps extends Scrolling, FlightDescription {
  cabin: Cabin;
  drawing: DrawingType;
  onPress: SeatButtonProps['onPress'];
}

/**
 * The parts of the map that stay the same while seats are selected. The seats inside read their
 * state from `SeatSelectionContext`.
 */
const Aircraft = memo((props: AircraftProps) => {
  const { seatmap, flightNumber, restrictionReason, cabin, drawing, measure } = props;
  const rendersAllSections = useDeferredValue(true, false);
  const premiumCabin = getSeatmapPremiumCabin(seatmap);
  const isNoteFloating = hasFloatingNote(seatmap);
  const { aircraftType } = seatmap.segment;
  return (
    <View style={styles.scroller}>
      {isNoteFloating && <CabinNote cabin={premiumCabin} aircraftType={aircraftType} isFloating />}
      <ScrollView
        ref={props.scrollRef}
        style={styles.scroller}
        contentContainerStyle={[styles.content, isNoteFloating && styles.belowNote]}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
        onLayout={({ nativeEvent }) => measure({ height: nativeEvent.layout.height })}
      >
        <Fuselage
          {...{ drawing, cabin }}
          nose={<Nose {...{ seatmap, flightNumber, restrictionReason }} />}
          onLayout={(top) => measure({ cabin: top })}
        >
          {cabin.sections
            .slice(0, rendersAllSections ? undefined : INITIAL_SECTION_COUNT)
            .map((section, index) => (
              <CabinSectionView
                key={section.code + section.rows[0]?.row.code}
                {...{ section, index, premiumCabin }}
                note={
                  isNoteFloating ? undefined : (
                    <CabinNote cabin={premiumCabin} aircraftType={aircraftType} />
                  )
                }
                bedLayout={drawing === 'AIRCRAFT_787_900' ? 'alternating' : 'uniform'}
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

/**
 * Memoized, because `SeatMap` first renders once more with the previous flight when the user
 * switches flights.
 */
const Flight = memo((props: Props) => {
  const { seatmap, getSeatState, onPress, pressed, scrollToSeat, getSectionPrice } = props;
  const { flightNumber, restrictionReason, onShowSection } = props;
  const cabin = useMemo(() => buildCabin(seatmap, metrics.width), [seatmap]);
  const seats = useMemo(() => getSeatPositions(cabin), [cabin]);
  const getSeatLabel = useSeatLabel(restrictionReason);
  const firstFree = () =>
    [...seats.values()].find(({ seat, sectionCode }) => {
      const { look, isInOtherCabin } = getSeatState(seat, sectionCode);
      return look === 'available' && !isInOtherCabin;
    });
  const [initialSeat] = useState(firstFree);
  const pressedSeat = seats.get(pressed ?? '');
  const covered = hasFloatingNote(seatmap) ? NOTE_HEIGHT : 0;
  const scrolling = useScrollToSeat(
    pressedSeat,
    seats.get(scrollToSeat ?? ''),
    initialSeat,
    covered,
  );

  // All seats share one handler, so that the user can press two neighboring seats quickly. The
  // second tap of a double tap still cannot press a button of the panel that the first one has
  // opened.
  const lastCode = useRef('');
  const pressLastSeat = () => {
    const seat = seats.get(lastCode.current);
    if (seat) onPress(seat);
  };
  const pressSeat = useStableCallback(useSinglePress(pressLastSeat, 0));
  // The second tap of a double tap on one seat must not close the panel that the first one has
  // opened.
  const pressSameSeat = useStableCallback(useSinglePress(pressLastSeat));
  const press = useCallback(
    (code: string, event: unknown) => {
      const handlePress = code === lastCode.current ? pressSameSeat : pressSeat;
      lastCode.current = code;
      handlePress(event as Parameters<typeof pressSeat>[0]);
    },
    [pressSeat, pressSameSeat],
  );

  const drawing = getDrawingType(seatmap.segment.aircraftType);
  if (!cabin || !drawing) return null;

  const tabStop = pressedSeat ?? firstFree();
  return (
    <SeatSelectionContext
      value={{ getSeatState, getSeatLabel, getSectionPrice, pressed: pressedSeat, tabStop }}
    >
      <Aircraft
        {...{ seatmap, flightNumber, restrictionReason, onShowSection, cabin, drawing }}
        {...scrolling}
        onPress={press}
      />
    </SeatSelectionContext>
  );
});

/**
 * Shows the cabin of one flight, with a button for each seat that can be selected. A change of
 * flight or traveler re-renders it with low priority, so that the traveler names above the map
 * respond to the press at once.
 */
export const SeatMap = (props: Props) => {
  // A press before the map has re-rendered is for the traveler who is selected now.
  const onPress = useStableCallback(props.onPress);
  const deferredProps = useDeferredValue(props);
  const getSegmentCode = ({ seatmap }: Props) => seatmap.segment.segmentCode;
  const isSameSelection =
    getSegmentCode(deferredProps) === getSegmentCode(props) &&
    deferredProps.getSeatState === props.getSeatState;
  const currentProps = isSameSelection ? props : deferredProps;
  return <Flight key={getSegmentCode(currentProps)} {...currentProps} onPress={onPress} />;
};

type NoseProps = Pick<Props, 'seatmap' | 'flightNumber' | 'restrictionReason'>;

const Nose = memo(({ seatmap, flightNumber, restrictionReason }: NoseProps) => {
  const t = useTranslations();
  const { aircraftType = '' } = seatmap.segment;
  const model = AIRCRAFT_MODEL_BY_TYPE[aircraftType] ?? aircraftType;
  const aircraftNames = {
    ALTIVA: `${t('NATIVE_SEAT_SELECTION_AIRCRAFT')}: ${model}`,
    ALTIVA_LIGHT: `Boeing ${model}`,
    ALTIVA_ONE: `Boeing ${model}`,
  };
  return (
    <View style={styles.nose}>
      <Text variant="strong" center>
        {`${t('NATIVE_SEAT_SELECTION_FLIGHT')} ${flightNumber}`}
      </Text>
      <Text variant="caption" tone="secondary" center>
        {aircraftNames[getSeatmapPremiumCabin(seatmap)]}
      </Text>
      <SeatLegend restrictionReason={restrictionReason} />
    </View>
  );
});

const styles = StyleSheet.create({
  scroller: {
    flex: 1,
    backgroundColor: colors.GREY_BLUE_LIGHT,
    // Turns off scroll anchoring: browsers would follow the tail, which moves down while the other
    // sections render.
    ...Platform.select({ web: { overflowAnchor: 'none' } }),
  },
  content: { alignItems: 'center', overflow: 'hidden' },
  belowNote: { paddingTop: NOTE_HEIGHT },
  nose: { gap: 6, maxWidth: '78%', paddingBottom: 4 },
});

import { useCallback, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import { showMessage } from '#/config/showMessage';
import { isSeatNoWindow } from '#/models/cart/seatHelpers';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { RootState } from '#/reducers/rootReducer';
import {
  cancelMobileSeatSelection,
  initializeMobileSeatSelection,
  removeSeat,
  saveSeat,
  updateTravelerIndex,
} from '#/store/seatmapActions';
import {
  getCurrentSeatmap,
  getSeatmapSegmentCode,
  getSelectedSeats,
  getSeatOccupant,
} from '#/store/seatmapSelectors';

import { getDrawingType } from './aircraft';
import type { SeatPress } from './seatPositions';

/**
 * What the seat map's part of the store says about the flight in view, and what can be done there. Analytics hear of
 * the seats that somebody looks at, but for those of a new booking.
 */
export const useSeatSelection = (isNewBooking: boolean) => {
  const dispatch = useDispatch();
  const { cart, display, navigation } = useSelector(({ seatmap }: RootState) => seatmap);
  const segmentCode = useSelector(getSeatmapSegmentCode) ?? '';
  const seatmap = useSelector(getCurrentSeatmap);
  const holders = useSelector(getSelectedSeats);
  const { nonInfantTravelerModelList: travelers, assignedInfants } = cart;
  const { currentTravelerIndex: active, currentSegmentIndex, isFinalSegment } = navigation;
  const traveler = travelers.get(active);

  const t = useTranslations();
  const [openSection, setAbout] = useState<string | null>(null);
  const occupant = useSelector(getSeatOccupant);
  const whyBarred = () => {
    if (occupant.carriesInfant) return t('NATIVE_SEATMAP_NOT_WITH_INFANT');
    return occupant.isAdult ? undefined : t('NATIVE_SEATMAP_ADULTS_ONLY');
  };

  const close = useCallback(() => void dispatch(cancelMobileSeatSelection()), [dispatch]);

  const showSectionPanel = useCallback(
    (sectionCode: string) => {
      close();
      setAbout(sectionCode);
    },
    [close],
  );

  /** In a new booking an open panel stays, and is about the seat for that traveller then. */
  const select = useCallback(
    (index: number) => {
      if (!isNewBooking) close();
      dispatch(updateTravelerIndex(index));
    },
    [dispatch, close, isNewBooking],
  );

  const aircraftType = seatmap?.segment.aircraftType;
  const tellBefore = useCallback(
    async ({ choice, code }: SeatUIModel) => {
      if (choice?.isNonRecliningSeat)
        await showMessage('', t('NATIVE_SEAT_SELECTION_NO_RECLINABLE'));
      if (isSeatNoWindow(getDrawingType(aircraftType), code)) {
        await showMessage('', t('NATIVE_SEAT_SELECTION_NO_WINDOW'));
      }
    },
    [aircraftType, t],
  );

  const open = display.showMobileSeatSelectionInfo ? display.seatModel : null;
  /**
   * Opens the panel of a seat; a second press closes it again, but for those of a new booking. Who presses the seat of
   * another traveller chooses for that one.
   */
  const press = useCallback(
    ({ seat, row, sectionCode, centerX }: SeatPress) => {
      if (!isNewBooking && seat.code === open?.code) return close();
      void tellBefore(seat);
      setAbout(null);
      const holder = holders[seat.code];
      if (holder !== undefined && holder !== active) dispatch(updateTravelerIndex(holder));
      dispatch(
        initializeMobileSeatSelection({
          seatModel: seat,
          sectionCode,
          seats: row.seats,
          seatmapSectionRow: row,
          buttonX: centerX,
          buttonY: null,
          isRemovingSeat: holder !== undefined,
          avoidTracking: isNewBooking,
        }),
      );
      return undefined;
    },
    [dispatch, holders, active, isNewBooking, open, close, tellBefore],
  );

  const save = (seatModel: SeatUIModel, options: { index?: number; redeemedLQ?: boolean } = {}) => {
    const { index = active, redeemedLQ } = options;
    const holder = holders[seatModel.code];
    if (holder !== undefined && holder !== index) {
      dispatch(removeSeat(seatModel, holder, segmentCode));
    }
    dispatch(
      saveSeat({
        currentTravelerIndex: index,
        seatModel,
        seatSelectionFee: seatmap?.seatSelectionFee,
        segmentCode,
        sectionCode: display.sectionCode,
        redeemedLQ,
      }),
    );
  };

  return {
    segmentCode,
    segmentIndex: currentSegmentIndex,
    isFinalSegment,
    seatmap,
    travelers,
    assignedInfants,
    /** Who chooses, as a place among the travellers without infants. */
    active,
    traveler,
    occupant,
    /** Why some free seats are not for this traveller. */
    restrictedText: whyBarred(),
    /** The places of the travellers, by the seats that they hold on this flight. */
    holders,
    /** The seat whose panel is open. */
    pressed: open,
    pressedSection: display.sectionCode ?? '',
    pressedX: display.buttonX,
    isRemoving: open !== null && holders[open.code] === active,
    press,
    close,
    /** The part of the cabin that a panel tells about. */
    openSection,
    showSectionPanel,
    closeSectionPanel: () => setAbout(null),
    select,
    save,
    remove: (seat: SeatUIModel) => dispatch(removeSeat(seat, active, segmentCode)),
  };
};

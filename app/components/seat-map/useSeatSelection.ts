import { useCallback, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { RootState } from '#/reducers/rootReducer';
import {
  cancelMobileSeatSelection,
  initializeMobileSeatSelection,
  removeSeat,
  saveSeat,
  updateTravelerIndex,
} from '#/store/cart/seatmapActions';
import {
  getCurrentSeatmap,
  getSeatmapSegmentCode,
  getSelectedSeats,
  getSeatRestriction,
} from '#/store/cart/seatmapSelectors';

import type { SeatPress } from './seatPositions';

const RESTRICTION_TEXTS = {
  infant: 'NATIVE_SEATMAP_NOT_WITH_INFANT',
  age: 'NATIVE_SEATMAP_ADULTS_ONLY',
  wheelchair: 'NATIVE_SEATMAP_NOT_WITH_WHEELCHAIR',
} as const;

/**
 * Returns the state of the seat selection on the current flight, and the functions that change it.
 * Analytics track the seats that the user opens, except in a new booking.
 */
export const useSeatSelection = (isNewBooking: boolean) => {
  const dispatch = useDispatch();
  const { cart, display, navigation } = useSelector(({ seatmap }: RootState) => seatmap);
  const segmentCode = useSelector(getSeatmapSegmentCode) ?? '';
  const seatmap = useSelector(getCurrentSeatmap);
  const travelerIndexBySeat = useSelector(getSelectedSeats);
  const { nonInfantTravelerModelList: travelers, assignedInfants } = cart;
  const { currentTravelerIndex, currentSegmentIndex, isFinalSegment } = navigation;
  const traveler = travelers.get(currentTravelerIndex);

  const t = useTranslations();
  const [openSection, setOpenSection] = useState<string | null>(null);
  const restriction = useSelector(getSeatRestriction);

  const close = useCallback(() => void dispatch(cancelMobileSeatSelection()), [dispatch]);

  const showSectionPanel = useCallback(
    (sectionCode: string) => {
      close();
      setOpenSection(sectionCode);
    },
    [close],
  );

  /**
   * In a new booking, an open seat panel stays open and shows the seat for the newly selected
   * traveler.
   */
  const select = useCallback(
    (index: number) => {
      if (!isNewBooking) close();
      dispatch(updateTravelerIndex(index));
    },
    [dispatch, close, isNewBooking],
  );

  const openSeat = display.showMobileSeatSelectionInfo ? display.seatModel : null;
  /**
   * Opens the panel of a seat. A second press closes it again, except in a new booking. Pressing
   * the seat of another traveler selects that traveler.
   */
  const press = useCallback(
    ({ seat, row, sectionCode, centerX }: SeatPress) => {
      if (!isNewBooking && seat.code === openSeat?.code) return close();
      setOpenSection(null);
      const holder = travelerIndexBySeat[seat.code];
      if (holder !== undefined && holder !== currentTravelerIndex)
        dispatch(updateTravelerIndex(holder));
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
    [dispatch, travelerIndexBySeat, currentTravelerIndex, isNewBooking, openSeat, close],
  );

  const save = (seatModel: SeatUIModel, options: { index?: number; redeemedLQ?: boolean } = {}) => {
    const { index = currentTravelerIndex, redeemedLQ } = options;
    const holder = travelerIndexBySeat[seatModel.code];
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
    /** Index of the traveler who is selecting, in the list without infants. */
    currentTravelerIndex,
    traveler,
    restriction,
    restrictionReason: restriction && t(RESTRICTION_TEXTS[restriction]),
    travelerIndexBySeat,
    pressed: openSeat,
    pressedSection: display.sectionCode ?? '',
    pressedX: display.buttonX,
    isRemoving: openSeat !== null && travelerIndexBySeat[openSeat.code] === currentTravelerIndex,
    press,
    close,
    openSection,
    showSectionPanel,
    closeSectionPanel: () => setOpenSection(null),
    select,
    save,
    remove: (seat: SeatUIModel) => dispatch(removeSeat(seat, currentTravelerIndex, segmentCode)),
  };
};

import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import {
  getSeatPrice,
  SeatPanel,
  SeatWarningModal,
  type useSeatSelection,
} from '#/components/seat-map';
import type { StepControl } from '#/components/step';
import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import {
  checkSeatBenefit,
  hasCurrentTravelerPayedSeat,
  getSeatUpgradeType,
} from '#/models/cart/seatHelpers';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import type { AppDispatch } from '#/store/asyncActions';
import { getMember, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import {
  confirmAction,
  getPaidSeatChangeOptions,
  type ConfirmOptions,
} from '../shared/confirmAction';
import { getTierName } from '../shared/getTierName';
import { SeatPaymentOptions } from '../shared/SeatPaymentOptions';
import { getSeatCost } from './getSeatCost';
import { getPointsSpentOnOtherItems, canPaySeatsWithPoints } from './seatPoints';
import type { TravelerSeats } from './useTravelerSeats';

interface Props {
  step: StepControl;
  selection: ReturnType<typeof useSeatSelection>;
  travelerSeats: TravelerSeats;
  seatmap: SeatmapUIModel;
  seat: SeatUIModel;
  onSelected: (seat: SeatUIModel) => void;
  onRemove: (seat: SeatUIModel) => unknown;
}

const getSeatPoints = ({ choice }: SeatUIModel): number =>
  choice && 'currency' in choice ? (choice.currency.totalLQPoints ?? 0) : 0;

export const SelectedSeatPanel = (props: Props) => {
  const { step, selection, travelerSeats, seatmap, seat, onSelected, onRemove } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const member = useSelector(getMember);
  const sellsForPoints = canPaySeatsWithPoints(useSelector(getStorefront), step);
  // Stored by seat, so that the next one is paid with money again: the member may not have enough
  // points for it.
  const [seatForPoints, setSeatForPoints] = useState<string>();
  const paysWithPoints = seatForPoints === seat.code;
  const [isExitWarningOpen, setIsExitWarningOpen] = useState(false);
  const { traveler } = travelerSeats;
  const { price, cost = undefined } =
    selection.isRemoving && traveler
      ? getSeatCost(traveler, selection.segmentCode)
      : { price: getSeatPrice(seat, seatmap, traveler) };
  const points = member && sellsForPoints && price ? getSeatPoints(seat) : 0;

  const currentSeat = traveler?.getSegmentChoice(selection.segmentCode);
  const getFreeReason = () => {
    if (selection.isRemoving && currentSeat && 'isPaid' in currentSeat)
      return t('NATIVE_ANCILLARIES_PAID');
    const benefit = traveler?.benefit?.items[0]?.seatBenefits;
    const type = seat.choice && getSeatUpgradeType(seat.choice);
    if (traveler && benefit && checkSeatBenefit(traveler, type)) {
      return t('NATIVE_SEATMAP_FREE_BY_TIER', { tier: getTierName(benefit.getReason()) });
    }
    // The fare includes the seat. It can also be the better fare that this seat requires.
    const isPremium = selection.pressedSection === 'FIRST_CLASS';
    return t(isPremium ? 'NATIVE_SEATMAP_IN_FARE' : 'NATIVE_SEATMAP_NO_COST');
  };

  const selectSeat = () => {
    selection.save(seat, { redeemedLQ: points > 0 && paysWithPoints });
    onSelected(seat);
  };
  const trackModal = (title: string) =>
    void dispatch(TrackingActions.trackEventModalImpression(title));
  const confirmAndTrack = (options: ConfirmOptions) => {
    trackModal(options.title);
    return confirmAction(options);
  };
  const confirmExitRow = () => {
    if (!seat.choice?.isExitRowSeat) return selectSeat();
    trackModal(t('NATIVE_BOOKING_EXIT_ROW_SEAT_WARNING_TITLE'));
    setIsExitWarningOpen(true);
  };
  const select = () => {
    const code = currentSeat?.getSeatCode();
    const hasPaid = code && traveler && hasCurrentTravelerPayedSeat(code, seatmap, traveler);
    return hasPaid && !travelerSeats.isPaidByAnyTraveler(seat)
      ? confirmAndTrack(getPaidSeatChangeOptions(Boolean(price), confirmExitRow))
      : confirmExitRow();
  };
  const remove = () =>
    confirmAndTrack({
      title: t('NATIVE_SEAT_SELECTION_WARNING_SEAT_REMOVE_TITLE'),
      message:
        seat.code === travelerSeats.bookedSeat
          ? t('NATIVE_SEAT_SELECTION_WARNING_SEAT_REMOVE_KEPT')
          : undefined,
      confirmText: t('NATIVE_OVERLAY_SEATINFO_COMP_REMOVE'),
      onConfirm: () => void onRemove(seat),
    });

  const selectText = t('NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT');
  const priceText = price && `+${MessageFormat.formatPrice(price.total, price.currencyCode)}`;
  const selectButton =
    priceText && !(step.isManageBooking && member)
      ? { text: priceText, label: `${selectText}: ${priceText}`, onPress: select }
      : { text: selectText, onPress: select };

  return (
    <>
      <SeatPanel
        seatmap={seatmap}
        sectionCode={selection.pressedSection}
        seat={seat}
        travelerName={traveler?.firstName ?? undefined}
        price={price}
        cost={cost ?? getFreeReason()}
        seatCenterX={selection.pressedX}
        onClose={selection.close}
        button={
          selection.isRemoving
            ? { text: t('NATIVE_OVERLAY_SEATINFO_COMP_REMOVE'), onPress: remove }
            : selectButton
        }
      >
        {member && price && points > 0 && !selection.isRemoving && (
          <SeatPaymentOptions
            money={price}
            points={points}
            balance={
              (member.account.balance ?? 0) -
              getPointsSpentOnOtherItems(
                travelerSeats.travelers,
                selection.currentTravelerIndex,
                selection.segmentCode,
              )
            }
            paysWithPoints={paysWithPoints}
            onChange={(usesPoints) => setSeatForPoints(usesPoints ? seat.code : undefined)}
          />
        )}
      </SeatPanel>
      <SeatWarningModal
        visible={isExitWarningOpen}
        saveSeat={selectSeat}
        pickNewSeat={() => setIsExitWarningOpen(false)}
      />
    </>
  );
};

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
  choice: ReturnType<typeof useSeatSelection>;
  travelerSeats: TravelerSeats;
  seatmap: SeatmapUIModel;
  seat: SeatUIModel;
  onSelected: (seat: SeatUIModel) => void;
  onRemove: (seat: SeatUIModel) => unknown;
}

const getSeatPoints = ({ choice }: SeatUIModel): number =>
  choice && 'currency' in choice ? (choice.currency.totalLQPoints ?? 0) : 0;

/** What there is to know about the pressed seat, and the button that takes it or gives it back. */
export const SelectedSeatPanel = (props: Props) => {
  const { step, choice, travelerSeats, seatmap, seat, onSelected, onRemove } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const member = useSelector(getMember);
  const sellsForPoints = canPaySeatsWithPoints(useSelector(getStorefront), step);
  // The next seat is paid with money again: points may not reach for it.
  const [seatForPoints, setSeatForPoints] = useState<string>();
  const paysWithPoints = seatForPoints === seat.code;
  const [isAskedForExit, setAskedForExit] = useState(false);
  const { traveler } = travelerSeats;
  const { price, cost = undefined } =
    choice.isRemoving && traveler
      ? getSeatCost(traveler, choice.segmentCode)
      : { price: getSeatPrice(seat, seatmap, traveler) };
  const points = member && sellsForPoints && price ? getSeatPoints(seat) : 0;

  const held = traveler?.getSegmentChoice(choice.segmentCode);
  const whyFree = () => {
    if (choice.isRemoving && held && 'isPaid' in held) return t('NATIVE_ANCILLARIES_PAID');
    const benefit = traveler?.benefit?.items[0]?.seatBenefits;
    const type = seat.choice && getSeatUpgradeType(seat.choice);
    if (traveler && benefit && checkSeatBenefit(traveler, type)) {
      return t('NATIVE_SEATMAP_FREE_BY_TIER', { tier: getTierName(benefit.getReason()) });
    }
    // A fare pays for it, perhaps one that the seat itself has brought.
    const isInFront = choice.pressedSection === 'FIRST_CLASS';
    return t(isInFront ? 'NATIVE_SEATMAP_IN_FARE' : 'NATIVE_SEATMAP_NO_COST');
  };

  const take = () => {
    choice.save(seat, { redeemedLQ: points > 0 && paysWithPoints });
    onSelected(seat);
  };
  const report = (title: string) => void dispatch(TrackingActions.trackEventModalImpression(title));
  const ask = (question: ConfirmOptions) => {
    report(question.title);
    return confirmAction(question);
  };
  const askForExit = () => {
    if (!seat.choice?.isExitRowSeat) return take();
    report(t('NATIVE_BOOKING_EXIT_ROW_SEAT_WARNING_TITLE'));
    setAskedForExit(true);
  };
  const choose = () => {
    const code = held?.getSeatCode();
    const hasPaid = code && traveler && hasCurrentTravelerPayedSeat(code, seatmap, traveler);
    return hasPaid && !travelerSeats.isPaidByAnyTraveler(seat)
      ? ask(getPaidSeatChangeOptions(Boolean(price), askForExit))
      : askForExit();
  };
  const remove = () =>
    ask({
      title: t('NATIVE_SEAT_SELECTION_WARNING_SEAT_REMOVE_TITLE'),
      message:
        seat.code === travelerSeats.bookedSeat
          ? t('NATIVE_SEAT_SELECTION_WARNING_SEAT_REMOVE_KEPT')
          : undefined,
      confirmText: t('NATIVE_OVERLAY_SEATINFO_COMP_REMOVE'),
      onConfirm: () => void onRemove(seat),
    });

  const chooseText = t('NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT');
  const asked = price && `+${MessageFormat.formatPrice(price.total, price.currencyCode)}`;
  // A member in manage booking may pay with points.
  const chooseButton =
    asked && !(step.isManageBooking && member)
      ? { text: asked, label: `${chooseText}: ${asked}`, onPress: choose }
      : { text: chooseText, onPress: choose };

  return (
    <>
      <SeatPanel
        seatmap={seatmap}
        sectionCode={choice.pressedSection}
        seat={seat}
        travelerName={traveler?.firstName ?? undefined}
        price={price}
        cost={cost ?? whyFree()}
        seatCenterX={choice.pressedX}
        onClose={choice.close}
        button={
          choice.isRemoving
            ? { text: t('NATIVE_OVERLAY_SEATINFO_COMP_REMOVE'), onPress: remove }
            : chooseButton
        }
      >
        {member && price && points > 0 && !choice.isRemoving && (
          <SeatPaymentOptions
            money={price}
            points={points}
            balance={
              (member.account.balance ?? 0) -
              getPointsSpentOnOtherItems(travelerSeats.travelers, choice.active, choice.segmentCode)
            }
            paysWithPoints={paysWithPoints}
            onChange={(isWanted) => setSeatForPoints(isWanted ? seat.code : undefined)}
          />
        )}
      </SeatPanel>
      <SeatWarningModal
        visible={isAskedForExit}
        saveSeat={take}
        pickNewSeat={() => setAskedForExit(false)}
      />
    </>
  );
};

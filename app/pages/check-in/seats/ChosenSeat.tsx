import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import {
  priceOfSeat,
  SeatPanel,
  SeatWarningModal,
  type useSeatChoice,
} from '#/components/seat-map';
import type { StepControl } from '#/components/step';
import { useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { checkSeatBenefit, hasCurrentTravelerPayedSeat, soldAs } from '#/models/cart/seatHelpers';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import type { AppDispatch } from '#/store/asyncActions';
import { getMember, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { askFirst, changeOfPaidSeat, type Question } from '../shared/askFirst';
import { nameTier } from '../shared/nameTier';
import { PaymentChoice } from '../shared/PaymentChoice';
import { costOfSeat } from './costOfSeat';
import { getOtherPoints, hasPointsForSeats } from './pointsForSeats';
import type { Party } from './useParty';

interface Props {
  step: StepControl;
  choice: ReturnType<typeof useSeatChoice>;
  party: Party;
  seatmap: SeatmapUIModel;
  seat: SeatUIModel;
  onTaken: (seat: SeatUIModel) => void;
  onRemove: (seat: SeatUIModel) => unknown;
}

const pointsOf = ({ choice }: SeatUIModel): number =>
  choice && 'currency' in choice ? (choice.currency.totalLQPoints ?? 0) : 0;

/** What there is to know about the pressed seat, and the button that takes it or gives it back. */
export const ChosenSeat = (props: Props) => {
  const { step, choice, party, seatmap, seat, onTaken, onRemove } = props;
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const member = useSelector(getMember);
  const sellsForPoints = hasPointsForSeats(useSelector(getStorefront), step);
  // The next seat is paid with money again: points may not reach for it.
  const [seatForPoints, setSeatForPoints] = useState<string>();
  const paysWithPoints = seatForPoints === seat.code;
  const [isAskedForExit, setAskedForExit] = useState(false);
  const { traveler } = party;
  const { price, cost = undefined } =
    choice.isRemoving && traveler
      ? costOfSeat(traveler, choice.segmentCode)
      : { price: priceOfSeat(seat, seatmap, traveler) };
  const points = member && sellsForPoints && price ? pointsOf(seat) : 0;

  const held = traveler?.getSegmentChoice(choice.segmentCode);
  const whyFree = () => {
    if (choice.isRemoving && held && 'isPaid' in held) return t('NATIVE_ANCILLARIES_PAID');
    const benefit = traveler?.benefit?.items[0]?.seatBenefits;
    const type = seat.choice && soldAs(seat.choice);
    if (traveler && benefit && checkSeatBenefit(traveler, type)) {
      return t('NATIVE_SEATMAP_FREE_BY_TIER', { tier: nameTier(benefit.getReason()) });
    }
    // A fare pays for it, perhaps one that the seat itself has brought.
    const isInFront = choice.pressedSection === 'FIRST_CLASS';
    return t(isInFront ? 'NATIVE_SEATMAP_IN_FARE' : 'NATIVE_SEATMAP_NO_COST');
  };

  const take = () => {
    choice.save(seat, { redeemedLQ: points > 0 && paysWithPoints });
    onTaken(seat);
  };
  const report = (title: string) => void dispatch(TrackingActions.trackEventModalImpression(title));
  const ask = (question: Question) => {
    report(question.title);
    return askFirst(question);
  };
  const askForExit = () => {
    if (!seat.choice?.isExitRowSeat) return take();
    report(t('NATIVE_BOOKING_EXIT_ROW_SEAT_WARNING_TITLE'));
    setAskedForExit(true);
  };
  const choose = () => {
    const code = held?.getSeatCode();
    const hasPaid = code && traveler && hasCurrentTravelerPayedSeat(code, seatmap, traveler);
    return hasPaid && !party.isPaidByParty(seat)
      ? ask(changeOfPaidSeat(Boolean(price), askForExit))
      : askForExit();
  };
  const remove = () =>
    ask({
      title: t('NATIVE_SEAT_SELECTION_WARNING_SEAT_REMOVE_TITLE'),
      message:
        seat.code === party.bookedSeat
          ? t('NATIVE_SEAT_SELECTION_WARNING_SEAT_REMOVE_KEPT')
          : undefined,
      yes: t('NATIVE_OVERLAY_SEATINFO_COMP_REMOVE'),
      onYes: () => void onRemove(seat),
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
        sitter={traveler?.firstName ?? undefined}
        price={price}
        cost={cost ?? whyFree()}
        x={choice.pressedX}
        onClose={choice.close}
        button={
          choice.isRemoving
            ? { text: t('NATIVE_OVERLAY_SEATINFO_COMP_REMOVE'), onPress: remove }
            : chooseButton
        }
      >
        {member && price && points > 0 && !choice.isRemoving && (
          <PaymentChoice
            money={price}
            points={points}
            balance={
              (member.account.balance ?? 0) -
              getOtherPoints(party.travelers, choice.active, choice.segmentCode)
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

import { useCallback, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';

import {
  isBarred,
  isDrawn,
  priceOfSeat,
  SeatMap,
  SeatmapUnavailable,
  SeatPanel,
  type SeatState,
  SeatStrip,
  SeatWarningModal,
  useSeatChoice,
} from '#/components/seat-map';
import { Step, type StepControl, StepFooter, type StepTrip } from '#/components/step';
import { useTexts } from '#/components/text';
import { travelerColorList } from '#/models/booking/travelerColorList';
import { BookedTraveler } from '#/models/cart/BookedTraveler';
import { hasCurrentTravelerPayedSeat } from '#/models/cart/seatHelpers';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { SeatedTraveler } from '#/reducers/seatmap/cart';
import { getMember, getStorefront } from '#/store/sessionSelectors';

import { askFirst } from './askFirst';
import { SeatPayment } from './SeatPayment';
import { useSeatActions } from './useSeatActions';

interface Props extends StepTrip {
  step: StepControl;
  onSeatsChanged: () => Promise<void>;
}

/** Markets whose members can pay a seat with points. */
const POINT_MARKETS = ['mx', 'us'];

const colorOf = (index: number) => travelerColorList[index % travelerColorList.length]!;

/** The seat map serves new bookings too, whose travellers are others. */
const isOfLeg = (one: SeatedTraveler): one is BookedTraveler => one instanceof BookedTraveler;

const pointsOf = ({ choice }: SeatUIModel): number =>
  choice && 'currency' in choice ? (choice.currency.totalLQPoints ?? 0) : 0;

/** The cabin of one flight, and who sits where. */
export const SeatsOfFlight = ({ step, cart, leg, onSeatsChanged }: Props) => {
  const t = useTexts();
  const choice = useSeatChoice();
  const actions = useSeatActions({ step, cart, choice, onSeatsChanged });
  const { seatmap, segmentCode, segmentIndex, holders, active, pressed, assignedInfants } = choice;
  const [paysWithPoints, setPaysWithPoints] = useState(false);
  const [isAskedForExit, setAskedForExit] = useState(false);

  const member = useSelector(getMember);
  const offersPoints = POINT_MARKETS.includes(useSelector(getStorefront)) && step.isManageBooking;
  const travelers = useMemo(() => choice.travelers.toArray().filter(isOfLeg), [choice.travelers]);
  const traveler = travelers[active];
  const { paxType, carriesInfant } = choice.sitter;

  const stateOf = useCallback(
    (seat: SeatUIModel): SeatState => {
      const holder = holders[seat.code];
      const sitting = holder === undefined ? undefined : travelers[holder];
      if (sitting) {
        return {
          look: 'held',
          initials: sitting.getTravelerInitials(),
          name: sitting.firstName ?? '',
          color: colorOf(holder!),
        };
      }
      // A seat of another cabin comes with another fare, which is offered elsewhere.
      const isOpen = seat.status === 'AVAILABLE' && seat.choice && !('upsell' in seat.choice);
      if (!isOpen) return { look: 'taken' };
      return isBarred(seat, { paxType, carriesInfant })
        ? { look: 'barred' }
        : { look: 'free', price: priceOfSeat(seat, seatmap ?? {}, traveler) };
    },
    [holders, travelers, traveler, paxType, carriesInfant, seatmap],
  );

  const segment = leg.getSegmentByCode(segmentCode)?.segment;
  const price = seatmap && pressed && priceOfSeat(pressed, seatmap, traveler);
  const points = pressed && offersPoints && price ? pointsOf(pressed) : 0;
  const spent = travelers.reduce((sum, one) => sum + one.getTotalSegmentChoicePoints(), 0);

  const take = (seat: SeatUIModel) => {
    choice.save(seat, { redeemedLQ: points > 0 && paysWithPoints });
    setPaysWithPoints(false);
    setAskedForExit(false);
  };
  const askForExit = (seat: SeatUIModel) =>
    seat.choice?.isExitRowSeat ? setAskedForExit(true) : take(seat);
  const choose = (seat: SeatUIModel) => {
    const held = traveler?.getSegmentChoice(segmentCode)?.getSeatCode();
    const hasPaid =
      held && seatmap && traveler && hasCurrentTravelerPayedSeat(held, seatmap, traveler);
    if (!hasPaid) return askForExit(seat);
    return askFirst('NATIVE_SEAT_SELECTION_WARNING_SEAT_CHANGE_TITLE', () => askForExit(seat));
  };

  const panel = seatmap && pressed && (
    <SeatPanel
      seatmap={seatmap}
      sectionCode={choice.pressedSection}
      seat={pressed}
      price={price}
      x={choice.pressedX}
      onClose={choice.close}
      button={
        choice.isRemoving
          ? {
              text: t('NATIVE_OVERLAY_SEATINFO_COMP_REMOVE'),
              onPress: () =>
                askFirst(
                  'NATIVE_SEAT_SELECTION_WARNING_SEAT_REMOVE_TITLE',
                  () => void actions.remove(pressed),
                ),
            }
          : {
              text: t('NATIVE_OVERLAY_SEATINFO_COMP_SELECT_SEAT'),
              onPress: () => choose(pressed),
            }
      }
    >
      {member && price && points > 0 && !choice.isRemoving && (
        <SeatPayment
          money={price}
          points={points}
          balance={(member.account.balance ?? 0) - spent}
          paysWithPoints={paysWithPoints}
          onChange={setPaysWithPoints}
        />
      )}
    </SeatPanel>
  );
  const about = seatmap && choice.about && (
    <SeatPanel seatmap={seatmap} sectionCode={choice.about} onClose={choice.closeAbout} />
  );
  const isEveryoneSeated = travelers.every((one) => one.getSegmentChoice(segmentCode));
  const seatTexts = travelers.map((one, index) => {
    const held = one.getSegmentChoice(segmentCode);
    const infant = assignedInfants[one.id ?? ''];
    const owes = one.seatsToPay().find((seat) => seat === held);
    const paidPoints = owes?.getUpgradePointsTotal() ?? 0;
    return {
      id: one.id ?? String(index),
      name: infant ? `${one.firstName} + ${infant}` : (one.firstName ?? ''),
      seat: held?.getSeatCode(),
      price: { total: owes?.getUpgradeCurrencyTotal().total ?? 0 },
      cost: paidPoints ? `${paidPoints} ${t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}` : undefined,
      color: colorOf(index),
    };
  });
  const owed = travelers.map((one) => one.getSegmentChoiceCurrencyTotal());
  const count = leg.getSegmentCodesForSeatmap().length;

  return (
    <Step
      step={step}
      progress={2}
      scrolls={false}
      header={
        <SeatStrip
          from={segment?.departureAirport ?? ''}
          to={segment?.arrivalAirport ?? ''}
          place={count > 1 ? `${segmentIndex + 1}/${count}` : undefined}
          active={active}
          onSelect={choice.select}
          travelers={seatTexts}
        />
      }
      footer={
        isDrawn(seatmap) &&
        (panel || about || (
          <StepFooter
            priceTitle={t('NATIVE_SEAT_SELECTION_SEAT_COST')}
            price={{ money: owed.reduce((sum, { total }) => sum + total, 0), points: spent }}
            button={{
              text: t(
                choice.isFinalSegment
                  ? 'NATIVE_SEAT_SELECTION_CONTINUE'
                  : 'NATIVE_SEAT_SELECTION_NEXT_FLIGHT',
              ),
              isDisabled: !isEveryoneSeated,
              onPress: actions.goOn,
            }}
            link={
              isEveryoneSeated
                ? undefined
                : {
                    text: t('NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION'),
                    onPress: actions.finish,
                  }
            }
          />
        ))
      }
    >
      {isDrawn(seatmap) ? (
        <SeatMap
          key={segmentCode}
          seatmap={seatmap}
          flightNumber={segment?.getOperatingFlightNumber() ?? ''}
          stateOf={stateOf}
          onPress={choice.press}
          pressed={pressed?.code}
          shown={traveler?.getSegmentChoice(segmentCode)?.getSeatCode()}
          onShowSection={choice.showAbout}
          barredText={choice.barredText}
        />
      ) : (
        <SeatmapUnavailable
          segment={segmentCode}
          isFinalSegment={choice.isFinalSegment}
          onContinuePress={actions.finish}
          onNextFlightPress={actions.goOn}
        />
      )}
      <SeatWarningModal
        visible={isAskedForExit && pressed !== null}
        saveSeat={() => pressed && take(pressed)}
        pickNewSeat={() => {
          setAskedForExit(false);
          choice.close();
        }}
      />
    </Step>
  );
};

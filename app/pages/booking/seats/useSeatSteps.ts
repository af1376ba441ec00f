import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import type { useSeatChoice } from '#/components/seat-map';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { stepBack, stepForward } from '#/store/seatmapActions';

import { assignSeats, isQvPlusFare } from './seatChoices';
import type { SeatsProps } from './SeatsOfFlight';

interface Options extends SeatsProps {
  choice: ReturnType<typeof useSeatChoice>;
  travelers: readonly BookingTravelerUIModel[];
}

const travelersOf = ({ seatmap }: RootState) =>
  seatmap.cart.nonInfantTravelerModelList.toArray() as BookingTravelerUIModel[];

/** The ways on from the seats of a flight. */
export const useSeatSteps = ({ step, cart, maps, choice, travelers }: Options) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const offersUpgrades = useSelector(
    ({ booking }: RootState) => booking.detailedFares?.requiresUpsellOffers ?? false,
  );
  const { segmentCode, segmentIndex, seatmap } = choice;

  /** Saves everybody's seats as the store has them at this moment. */
  const finish = async () => {
    const chosen = cart.updateNonInfantTravelers(travelersOf(store.getState()));
    maps.leaveBehind();
    await step.saveAndGoOn(chosen);
  };

  const goOn = () => {
    choice.close();
    dispatch(stepForward());
  };

  const upgrade = async (seat: SeatUIModel) => {
    const traveler = travelers[choice.active];
    const fare = seat.choice && 'upsell' in seat.choice ? seat.choice.upsell.legFare : undefined;
    if (!traveler || !fare) return;
    const seated = traveler.addSegmentChoice(seat, seatmap?.seatSelectionFee, segmentCode);
    const leg = cart.getLegIndexBySegmentIndex(segmentIndex) ?? 0;
    const saved = await step.save(
      cart.updateNonInfantTravelers(travelers).updateTravelerWithUpsell(seated, fare, leg),
    );
    // Refused, everybody keeps the seat and the fare of before.
    if (!saved) return;
    choice.save(seat);
    await maps.load.reload();
  };

  const restart = useEffectEvent(() => void maps.load.reload());
  useEffect(() => {
    if (step.hasLostSeat) restart();
  }, [step.hasLostSeat]);

  return {
    offersUpgrades,
    isEveryoneSeated: travelers.every((traveler) => traveler.hasSeatChoiceForSegment(segmentCode)),
    isQvPlus: isQvPlusFare(cart.getLegFareTypeBySegmentIndex(segmentIndex)),
    finish,
    goOn,
    goBack: () => {
      choice.close();
      dispatch(stepBack());
    },
    /** Gives a seat to everybody who has none. */
    assign: () => {
      if (!seatmap) return;
      const { holders, assignedInfants } = choice;
      for (const { index, seat } of assignSeats(seatmap, { travelers, holders, assignedInfants })) {
        choice.save(seat, { index });
      }
    },
    upgrade,
  };
};

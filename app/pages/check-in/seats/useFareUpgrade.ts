import { useDispatch, useSelector } from 'react-redux';

import type { SeatAssignment } from '#/components/seat-map';
import type { StepControl, StepTrip } from '#/components/step';
import { saveStepCart } from '#/flows/stepCart';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { Navigation } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import {
  cancelFareUpgradeSelection,
  initializeFareUpgradeSelection,
  initSeatModel,
  reinitAfterFareUpgrade,
} from '#/store/seatmapActions';
import { cancelUnless } from '#/store/cancellation';

import type { TravelerSeats } from './useTravelerSeats';

interface Options extends Pick<StepTrip, 'cart' | 'leg'> {
  step: StepControl;
  seatAssignment: SeatAssignment<BookedTraveler>;
  travelerSeats: TravelerSeats;
}

/** The better fare that a seat in front comes with: offered, declined, or taken for everybody. */
export const useFareUpgrade = (options: Options) => {
  const { step, cart, leg, seatAssignment, travelerSeats } = options;
  const { choice } = seatAssignment;
  const dispatch = useDispatch<AppDispatch>();
  const { showFareUpgradeNotice, seatModel } = useSelector(
    ({ seatmap }: RootState) => seatmap.display,
  );

  /** Everybody gives up their seats on the leg, and chooses anew from its first flight on; refused, they keep them, and stay. */
  const accept = async () => {
    if (!seatModel) return;
    const flights = leg.getSegmentCodesForSeatmap();
    const changed = cart.setUpgradeSeatAndFare({
      legNumber: leg.legNumber ?? 1,
      nonInfantTravelerModelList: cart
        .copySeatsFrom(travelerSeats.travelers)
        .getNonInfantTravelers()
        .map((one) => one.removeSegmentChoicesForLeg(flights)),
      seatModel,
      seatSelectionFee: choice.seatmap?.seatSelectionFee,
      segmentCode: choice.segmentCode,
      travelerIndex: choice.active,
    });
    // Whoever has left may look at the seats of another trip.
    const isThere = () => Navigation.isOpen(step.props.componentId);
    const saved = await step.save(changed, (sent) =>
      cancelUnless(
        dispatch,
        isThere,
      )(saveStepCart({ ...step.props, cart: sent, changesSeats: true })),
    );
    if (!isThere()) return;
    if (!saved) {
      dispatch(cancelFareUpgradeSelection());
      return;
    }
    dispatch(initSeatModel(saved.travelerInfo));
    dispatch(reinitAfterFareUpgrade(0));
  };

  return {
    /** The seat that is on offer. */
    seat: showFareUpgradeNotice ? seatModel : null,
    offer: (seat: SeatUIModel) =>
      dispatch(initializeFareUpgradeSelection({ seatModel: seat, scrollPosition: 0 })),
    decline: () => dispatch(cancelFareUpgradeSelection()),
    accept,
  };
};

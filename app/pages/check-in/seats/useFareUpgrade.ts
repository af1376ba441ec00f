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
} from '#/store/cart/seatmapActions';
import { restrictDispatch } from '#/store/restrictDispatch';

import type { TravelerSeats } from './useTravelerSeats';

export interface FareUpgradeOptions extends Pick<StepTrip, 'cart' | 'leg'> {
  step: StepControl;
  seatAssignment: SeatAssignment<BookedTraveler>;
  travelerSeats: TravelerSeats;
  onUpgrade: (seat: SeatUIModel) => void;
}

export const useFareUpgrade = (options: FareUpgradeOptions) => {
  const { step, cart, leg, seatAssignment, travelerSeats, onUpgrade } = options;
  const { selection } = seatAssignment;
  const dispatch = useDispatch<AppDispatch>();
  const { showFareUpgradeNotice, seatModel } = useSelector(
    ({ seatmap }: RootState) => seatmap.display,
  );

  const accept = async () => {
    if (!seatModel) return;
    onUpgrade(seatModel);
    const flights = leg.getSegmentCodesForSeatmap();
    const changed = cart.setUpgradeSeatAndFare({
      legNumber: leg.legNumber ?? 1,
      nonInfantTravelerModelList: cart
        .copySeatsFrom(travelerSeats.travelers)
        .getNonInfantTravelers()
        .map((traveler) => traveler.removeSegmentChoicesForLeg(flights)),
      seatModel,
      seatSelectionFee: selection.seatmap?.seatSelectionFee,
      segmentCode: selection.segmentCode,
      travelerIndex: selection.currentTravelerIndex,
    });
    // A user who has left may be looking at the seats of another trip.
    const isStillOpen = () => Navigation.isOpen(step.props.componentId);
    const saved = await step.save(changed, (sent) =>
      restrictDispatch(dispatch, { isCurrent: isStillOpen })(
        saveStepCart({ ...step.props, cart: sent, changesSeats: true }),
      ),
    );
    if (!isStillOpen()) return;
    if (!saved) {
      dispatch(cancelFareUpgradeSelection());
      return;
    }
    dispatch(initSeatModel(saved.travelerInfo));
    dispatch(reinitAfterFareUpgrade(0));
  };

  return {
    seat: showFareUpgradeNotice ? seatModel : null,
    offer: (seat: SeatUIModel) =>
      dispatch(initializeFareUpgradeSelection({ seatModel: seat, scrollPosition: 0 })),
    decline: () => dispatch(cancelFareUpgradeSelection()),
    accept,
  };
};

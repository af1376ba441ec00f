import { useSelector } from 'react-redux';

import {
  DeferredContent,
  BackToPreviousFlight,
  findSeatPress,
  canShowSeatmap,
  SeatmapUnavailableModal,
  SeatPanel,
  type SeatAssignment,
} from '#/components/seat-map';
import { getDrawingType } from '#/components/seat-map/aircraft';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Step, type StepControl, type StepTrip } from '#/components/step';
import { useTranslations } from '#/components/text';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { QV_OPERATING_CARRIERS } from '#/models/cart/carriers';
import type { RootState } from '#/store/asyncActions';

import { Cabin } from './Cabin';
import { SelectedSeatPanel } from './SelectedSeatPanel';
import { FareNotice } from './FareNotice';
import type { SeatNotice } from './getFareNotice';
import { NoSeatmapModal } from './NoSeatmapModal';
import { SeatsFooter } from './SeatsFooter';
import { SeatsHeader } from './SeatsHeader';
import { usePremiumCabinOffer } from './usePremiumCabinOffer';
import { useTravelerSeats } from './useTravelerSeats';
import { useSeatActions } from './useSeatActions';
import { useSeatTracking } from './useSeatTracking';

interface Props extends StepTrip {
  step: StepControl;
  seatAssignment: SeatAssignment<BookedTraveler>;
  dismissedNotices: readonly SeatNotice[];
  onDismissNotices: (...notices: SeatNotice[]) => void;
}

export const FlightSeats = ({
  step,
  cart,
  leg,
  pnr,
  seatAssignment,
  dismissedNotices,
  onDismissNotices,
}: Props) => {
  const t = useTranslations();
  const { selection } = seatAssignment;
  const travelerSeats = useTravelerSeats(selection, cart, pnr.getCartForLeg(leg.legCode));
  const { seatmap, segmentCode, segmentIndex, pressed, currentTravelerIndex } = selection;
  const { seatmapCollection, loading } = useSelector(({ seatmap }: RootState) => seatmap.api);
  const seats = seatmapCollection.getAvailableSeats([segmentCode], 0);
  const tracking = useSeatTracking({ step, pnr, leg, seats });
  const actions = useSeatActions({
    step,
    cart,
    leg,
    seatAssignment,
    travelerSeats,
    onContinue: tracking.trackCorporateSeats,
  });
  const premiumCabinOffer = usePremiumCabinOffer({
    step,
    cart,
    pnr,
    travelerSeats,
    segmentCode,
    dismissedNotices,
    onDismissNotices,
  });

  const segment = leg.getSegmentByCode(segmentCode)?.segment;
  const isPartner = !QV_OPERATING_CARRIERS.includes(segment?.operatingCarrier ?? '');
  const hasSeatmap = !isPartner && canShowSeatmap(seatmap, segment?.fareFamily);

  const select = useStableCallback((index: number) => {
    const seatCode = travelerSeats.travelers[index]?.getSegmentChoice(segmentCode)?.getSeatCode();
    const seatPress = hasSeatmap && findSeatPress(seatmap, seatCode);
    if (seatPress) selection.press(seatPress);
    else selection.select(index);
  });

  const renderFooter = () => {
    if (!hasSeatmap) return undefined;
    if (selection.openSection) {
      return (
        <SeatPanel
          seatmap={seatmap}
          sectionCode={selection.openSection}
          onClose={selection.closeSectionPanel}
        />
      );
    }
    return pressed ? (
      <SelectedSeatPanel
        key={pressed.code}
        {...{ step, selection, travelerSeats, seatmap }}
        seat={pressed}
        onSelected={(seat) => tracking.trackTierBenefitSeat(seat, travelerSeats.traveler)}
        onRemove={actions.remove}
      />
    ) : (
      <SeatsFooter
        {...{ step, selection, travelerSeats, actions, dismissedNotices, onDismissNotices }}
      />
    );
  };

  const renderUnavailableModal = () => {
    const isFirstSegment = segmentIndex === 0;
    const onBack = isFirstSegment ? step.exitFlow : actions.goToPreviousFlight;
    const hasNoDrawing = seatmap && !getDrawingType(seatmap.segment.aircraftType);
    if (hasNoDrawing && !isPartner) {
      return (
        <SeatmapUnavailableModal
          segment={segmentCode}
          isFinalSegment={selection.isFinalSegment}
          onContinuePress={actions.goToNextFlight}
          onNextFlightPress={actions.goToNextFlight}
          {...{ isFirstSegment, onBack }}
        />
      );
    }
    const route = `${segment?.departureAirport}-${segment?.arrivalAirport}`;
    const texts = isPartner
      ? {
          title: t('NATIVE_SEAT_SELECTION_THIRD_PARTY_TITLE'),
          text: t('NATIVE_SEAT_SELECTION_THIRD_PARTY_DESCRIPTION', { segment: route }),
          next: t('NATIVE_SEAT_SELECTION_CONTINUE'),
        }
      : {
          title: t('INIT_WERE_SORRY'),
          text: t('TRANSACT_SEAT_SELECT_NOT_AVAILABLE'),
          next: t(selection.isFinalSegment ? 'TRANSACT_SAVE_SEATS_PROMPT' : 'TRANSACT_NEXT_FLIGHT'),
        };
    return (
      <NoSeatmapModal {...{ ...texts, isFirstSegment, onBack }} onNext={actions.goToNextFlight} />
    );
  };

  const footer = renderFooter();

  return (
    <Step
      step={step}
      checkInStep={2}
      scrollable={false}
      isLoading={loading}
      header={
        <SeatsHeader
          {...{ segment, segmentCode, hasSeatmap, currentTravelerIndex }}
          travelers={travelerSeats.travelers}
          onSelect={select}
        />
      }
      footer={footer && <DeferredContent>{footer}</DeferredContent>}
    >
      {!hasSeatmap && renderUnavailableModal()}
      {hasSeatmap && (
        <Cabin {...{ cart, leg, selection, travelerSeats, seatmap, premiumCabinOffer, actions }} />
      )}
      {Array.from({ length: segmentIndex }, (_, index) => (
        <BackToPreviousFlight key={index} onBack={actions.goToPreviousFlight} />
      ))}
      {hasSeatmap && segment && !step.isManageBooking && (
        <FareNotice
          flight={{ cart, leg, segment, seats }}
          {...{ dismissedNotices, onDismissNotices }}
          onAnswer={tracking.trackNoticeAnswer}
          onContinue={actions.continueWithoutSeat}
        />
      )}
    </Step>
  );
};

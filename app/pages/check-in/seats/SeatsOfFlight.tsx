import { useSelector } from 'react-redux';

import {
  AfterTheSeats,
  BackToFlight,
  findPlace,
  isDrawn,
  SeatmapUnavailable,
  SeatPanel,
  type Seating,
} from '#/components/seat-map';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Step, type StepControl, type StepTrip } from '#/components/step';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { QV_OPERATING_CARRIERS } from '#/models/cart/carriers';
import type { RootState } from '#/store/asyncActions';

import { Cabin } from './Cabin';
import { ChosenSeat } from './ChosenSeat';
import { FareNotice } from './FareNotice';
import { PartnerFlight } from './PartnerFlight';
import { SeatsFooter } from './SeatsFooter';
import { SeatsHeader } from './SeatsHeader';
import { useFrontOffer } from './useFrontOffer';
import { useParty } from './useParty';
import { useSeatActions } from './useSeatActions';
import { useSeatReports } from './useSeatReports';

interface Props extends StepTrip {
  step: StepControl;
  seating: Seating<BookedTraveler>;
}

/** One flight, and who sits where. */
export const SeatsOfFlight = ({ step, cart, leg, pnr, seating }: Props) => {
  const { choice } = seating;
  const party = useParty(choice, cart, pnr.getCartForLeg(leg.legCode));
  const { seatmap, segmentCode, segmentIndex, pressed, active } = choice;
  const { seatmapCollection, loading } = useSelector(({ seatmap }: RootState) => seatmap.api);
  const seats = seatmapCollection.getAvailableSeats(leg.getSegmentCodesForSeatmap(), segmentIndex);
  const reports = useSeatReports({ step, pnr, leg, seats });
  const actions = useSeatActions({ step, cart, seating, onChosen: reports.chosen });
  const front = useFrontOffer({ step, cart, pnr, party, segmentCode });

  const segment = leg.getSegmentByCode(segmentCode)?.segment;
  const isPartner = !QV_OPERATING_CARRIERS.includes(segment?.operatingCarrier ?? '');
  const isMapped = !isPartner && isDrawn(seatmap);
  const onPreviousFlightPress = segmentIndex > 0 ? actions.goBack : undefined;

  /** A press on a traveller opens their seat, as one on the seat itself does. */
  const select = useStableCallback((index: number) => {
    const held = party.travelers[index]?.getSegmentChoice(segmentCode)?.getSeatCode();
    const place = seatmap && findPlace(seatmap, held);
    if (place) choice.press(place);
    else choice.select(index);
  });

  const drawFooter = () => {
    if (!isMapped) return undefined;
    if (choice.about) {
      return <SeatPanel seatmap={seatmap} sectionCode={choice.about} onClose={choice.closeAbout} />;
    }
    return pressed ? (
      <ChosenSeat
        key={pressed.code}
        {...{ step, choice, party, seatmap }}
        seat={pressed}
        onTaken={(seat) => reports.taken(seat, party.traveler)}
        onRemove={actions.remove}
      />
    ) : (
      <SeatsFooter {...{ step, choice, party, actions }} />
    );
  };

  const footer = drawFooter();

  return (
    <Step
      step={step}
      progress={2}
      scrolls={false}
      isLoading={loading}
      header={
        <SeatsHeader
          {...{ segment, segmentCode, isMapped, active }}
          travelers={party.travelers}
          onSelect={select}
        />
      }
      footer={footer && <AfterTheSeats>{footer}</AfterTheSeats>}
    >
      {isPartner && (
        <PartnerFlight
          route={`${segment?.departureAirport}-${segment?.arrivalAirport}`}
          onGoOn={actions.goOn}
          onPreviousFlightPress={onPreviousFlightPress}
        />
      )}
      {!isPartner && !isMapped && (
        <SeatmapUnavailable
          segment={segmentCode}
          isFinalSegment={choice.isFinalSegment}
          isCheckingIn={!step.isManageBooking}
          onContinuePress={actions.finish}
          onNextFlightPress={actions.goOn}
          isFirstSegment={segmentIndex === 0}
          onBack={onPreviousFlightPress ?? step.leave}
        />
      )}
      {isMapped && (
        <Cabin
          {...{ step, cart, leg, seating, party, seatmap, front }}
          leftSeat={actions.leftSeat}
        />
      )}
      {Array.from({ length: segmentIndex }, (_, index) => (
        <BackToFlight key={index} onBack={actions.goBack} />
      ))}
      {isMapped && segment && !step.isManageBooking && (
        <FareNotice
          flight={{ cart, leg, segment, seats }}
          onAnswer={reports.noticeAnswered}
          onGoOn={actions.goOnWithoutSeat}
        />
      )}
    </Step>
  );
};

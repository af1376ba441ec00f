import { useSelector } from 'react-redux';

import {
  AfterTheSeats,
  BackToFlight,
  findPlace,
  isDrawn,
  SeatmapUnavailableModal,
  SeatPanel,
  type Seating,
} from '#/components/seat-map';
import { drawingTypeOf } from '#/components/seat-map/aircraft';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Step, type StepControl, type StepTrip } from '#/components/step';
import { useTexts } from '#/components/text';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { QV_OPERATING_CARRIERS } from '#/models/cart/carriers';
import type { RootState } from '#/store/asyncActions';

import { Cabin } from './Cabin';
import { ChosenSeat } from './ChosenSeat';
import { FareNotice } from './FareNotice';
import type { SeatNotice } from './getFareNotice';
import { NoMap } from './NoMap';
import { SeatsFooter } from './SeatsFooter';
import { SeatsHeader } from './SeatsHeader';
import { useFrontOffer } from './useFrontOffer';
import { useParty } from './useParty';
import { useSeatActions } from './useSeatActions';
import { useSeatReports } from './useSeatReports';

interface Props extends StepTrip {
  step: StepControl;
  seating: Seating<BookedTraveler>;
  /** Since the seats were opened, each thing once. */
  told: readonly SeatNotice[];
  onTold: (...notices: SeatNotice[]) => void;
}

/** One flight, and who sits where. */
export const SeatsOfFlight = ({ step, cart, leg, pnr, seating, told, onTold }: Props) => {
  const t = useTexts();
  const { choice } = seating;
  const party = useParty(choice, cart, pnr.getCartForLeg(leg.legCode));
  const { seatmap, segmentCode, segmentIndex, pressed, active } = choice;
  const { seatmapCollection, loading } = useSelector(({ seatmap }: RootState) => seatmap.api);
  const seats = seatmapCollection.getAvailableSeats(leg.getSegmentCodesForSeatmap(), segmentIndex);
  const reports = useSeatReports({ step, pnr, leg, seats });
  const actions = useSeatActions({ step, cart, seating, onChosen: reports.chosen });
  const front = useFrontOffer({ step, cart, pnr, party, segmentCode, told, onTold });

  const segment = leg.getSegmentByCode(segmentCode)?.segment;
  const isPartner = !QV_OPERATING_CARRIERS.includes(segment?.operatingCarrier ?? '');
  const isMapped = !isPartner && isDrawn(seatmap);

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

  const drawWayAround = () => {
    const isFirstSegment = segmentIndex === 0;
    const onBack = isFirstSegment ? step.leave : actions.goBack;
    const isUndrawn = seatmap && !drawingTypeOf(seatmap.segment.aircraftType);
    if (isUndrawn && !isPartner) {
      return (
        <SeatmapUnavailableModal
          segment={segmentCode}
          isFinalSegment={choice.isFinalSegment}
          onContinuePress={actions.goOn}
          onNextFlightPress={actions.goOn}
          {...{ isFirstSegment, onBack }}
        />
      );
    }
    const route = `${segment?.departureAirport}-${segment?.arrivalAirport}`;
    const words = isPartner
      ? {
          title: t('NATIVE_SEAT_SELECTION_THIRD_PARTY_TITLE'),
          text: t('NATIVE_SEAT_SELECTION_THIRD_PARTY_DESCRIPTION', { segment: route }),
          next: t('NATIVE_SEAT_SELECTION_CONTINUE'),
        }
      : {
          title: t('INIT_WERE_SORRY'),
          text: t('TRANSACT_SEAT_SELECT_NOT_AVAILABLE'),
          next: t(choice.isFinalSegment ? 'TRANSACT_SAVE_SEATS_PROMPT' : 'TRANSACT_NEXT_FLIGHT'),
        };
    return <NoMap {...{ ...words, isFirstSegment, onBack }} onNext={actions.goOn} />;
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
      {!isMapped && drawWayAround()}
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
          {...{ told, onTold }}
          onAnswer={reports.noticeAnswered}
          onGoOn={actions.goOnWithoutSeat}
        />
      )}
    </Step>
  );
};

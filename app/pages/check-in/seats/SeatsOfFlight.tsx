import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { AlertNotification } from '#/components/overlays/alert-notification';
import {
  BackToFlight,
  isDrawn,
  SeatMap,
  SeatmapUnavailable,
  SeatPanel,
  type SeatPress,
  usePriceLine,
  useSeatChoice,
} from '#/components/seat-map';
import { Step, type StepControl, type StepTrip } from '#/components/step';
import { useTexts } from '#/components/text';
import { metrics } from '#/config/theme';
import { QV_OPERATING_CARRIERS } from '#/models/cart/carriers';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { openBetterCabin } from '../shared/openBetterCabin';
import { getOpenOffers } from '../shared/openOffers';
import { ChosenSeat } from './ChosenSeat';
import { FareNotice } from './FareNotice';
import type { FareNotice as Notice } from './getFareNotice';
import { PartnerFlight } from './PartnerFlight';
import { SeatmapFareUpgrade } from './SeatmapFareUpgrade';
import { SeatsFooter } from './SeatsFooter';
import { SeatsHeader } from './SeatsHeader';
import { useFareUpgrade } from './useFareUpgrade';
import { useParty } from './useParty';
import { useSeatActions } from './useSeatActions';
import { useSeatReports } from './useSeatReports';

interface Props extends StepTrip {
  step: StepControl;
  onSeatsChanged: () => Promise<void>;
}

/** The cabin of one flight, and who sits where. */
export const SeatsOfFlight = ({ step, cart, leg, pnr, onSeatsChanged }: Props) => {
  const t = useTexts();
  const writePrice = usePriceLine();
  const dispatch = useDispatch<AppDispatch>();
  const choice = useSeatChoice();
  const party = useParty(choice, cart);
  const { seatmap, segmentCode, segmentIndex, pressed } = choice;
  const { seatmapCollection, loading } = useSelector(({ seatmap }: RootState) => seatmap.api);
  const seats = seatmapCollection.getAvailableSeats(leg.getSegmentCodesForSeatmap(), segmentIndex);
  const reports = useSeatReports({ step, pnr, leg, seats });
  const actions = useSeatActions({ step, cart, choice, onSeatsChanged, onChosen: reports.chosen });
  const fare = useFareUpgrade({ step, cart, leg, choice, party, onSeatsChanged });

  const segment = leg.getSegmentByCode(segmentCode)?.segment;
  const isPartner = !QV_OPERATING_CARRIERS.includes(segment?.operatingCarrier ?? '');
  const isMapped = !isPartner && isDrawn(seatmap);

  /** Who gives a seat back looks for another one beside it, also when the map was read anew. */
  const [left, setLeft] = useState({ segmentCode: '', seat: '' });
  const removeSeat = (seat: SeatUIModel) => {
    setLeft({ segmentCode, seat: seat.code });
    return actions.remove(seat);
  };
  const shown =
    party.traveler?.getSegmentChoice(segmentCode)?.getSeatCode() ??
    (left.segmentCode === segmentCode ? left.seat : undefined);

  const [told, setTold] = useState<readonly Notice[]>([]);
  // On a low phone the seats need the room; those in front lead to the same offer.
  const [isBannerOpen, setBannerOpen] = useState(!metrics.isLow);
  const sellsFront = getOpenOffers(cart, pnr).some((offer) => offer.segmentCode === segmentCode);
  const travelerIds = party.travelers.map(({ id }) => id ?? '');
  const openFront = () => dispatch(openBetterCabin(step.props, { travelerIds }));
  // The front is sold to everybody at once: as an upgrade, or with a better fare where there is none.
  const press = (place: SeatPress) => {
    const { seat } = place;
    if (!party.bringsFare(seat) || seat.code in choice.holders) {
      return choice.press({ ...place, seat: party.seatFor(seat) });
    }
    return sellsFront ? openFront() : fare.offer(seat);
  };

  const panel = isMapped && (
    <>
      {choice.about && (
        <SeatPanel seatmap={seatmap} sectionCode={choice.about} onClose={choice.closeAbout} />
      )}
      {pressed && (
        <ChosenSeat
          key={pressed.code}
          {...{ step, choice, party, seatmap }}
          seat={pressed}
          onTaken={(seat) => reports.taken(seat, party.traveler)}
          onRemove={removeSeat}
        />
      )}
    </>
  );

  return (
    <Step
      step={step}
      progress={2}
      scrolls={false}
      isLoading={loading}
      header={<SeatsHeader {...{ choice, party, segment, isMapped }} />}
      footer={
        isMapped &&
        (choice.about || pressed ? panel : <SeatsFooter {...{ step, choice, party, actions }} />)
      }
    >
      {isPartner && (
        <PartnerFlight
          route={`${segment?.departureAirport}-${segment?.arrivalAirport}`}
          onGoOn={actions.goOn}
          onPreviousFlightPress={segmentIndex > 0 ? actions.goBack : undefined}
        />
      )}
      {!isPartner && !isMapped && (
        <SeatmapUnavailable
          segment={segmentCode}
          isFinalSegment={choice.isFinalSegment}
          onContinuePress={actions.finish}
          onNextFlightPress={actions.goOn}
          onPreviousFlightPress={segmentIndex > 0 ? actions.goBack : undefined}
        />
      )}
      {isMapped && sellsFront && isBannerOpen && (
        <AlertNotification
          color="QV_PURPLE"
          icon="SEAT"
          title={t('NATIVE_SEAT_SELECTION_WARNING_UPGRADE_TITLE')}
          subTitle={t('NATIVE_SEAT_SELECTION_WARNING_UPGRADE_SUBTITLE')}
          onAlertPress={openFront}
          onPress={() => setBannerOpen(false)}
          removeAfter
        />
      )}
      {isMapped && (
        <SeatMap
          key={segmentCode}
          seatmap={seatmap}
          flightNumber={segment?.getOperatingFlightNumber() ?? ''}
          stateOf={party.stateOf}
          onPress={press}
          pressed={pressed?.code}
          shown={shown}
          priceOf={(code) => writePrice(party.sectionPrices.get(code))}
          onShowSection={choice.showAbout}
          barredText={choice.barredText}
        />
      )}
      {Array.from({ length: segmentIndex }, (_, index) => (
        <BackToFlight key={index} onBack={actions.goBack} />
      ))}
      {isMapped && fare.seat && (
        <SeatmapFareUpgrade
          seatModel={fare.seat}
          seatmapModel={seatmap}
          totalTravelers={party.movers}
          isBusy={step.isBusy}
          onConfirm={fare.accept}
          onCancel={fare.decline}
        />
      )}
      {isMapped && segment && !step.isManageBooking && (
        <FareNotice
          flight={{ cart, leg, segment, seats }}
          told={told}
          onTold={(notice) => setTold([...told, notice])}
          onAnswer={reports.noticeAnswered}
          onGoOn={actions.goOnWithoutSeat}
        />
      )}
    </Step>
  );
};

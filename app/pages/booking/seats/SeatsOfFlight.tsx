import { useCallback, useMemo, useState } from 'react';

import {
  BackToFlight,
  ContinueWithoutSeatSelectionModal,
  isBarred,
  isDrawn,
  priceOfSeat,
  SeatMap,
  SeatmapUnavailable,
  SeatPanel,
  type SeatState,
  SeatStrip,
  SeatWarningModal,
  usePriceLine,
  useSeatChoice,
} from '#/components/seat-map';
import { type BookingStepControl, Step } from '#/components/step';
import { useTexts } from '#/components/text';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { travelerColorList } from '#/models/booking/travelerColorList';
import { TripTypes } from '#/models/booking/tripTypes';
import type { SeatUIModel } from '#/models/cart/seatmaps';

import { priceOfChoice } from './seatChoices';
import { FareUpgradeOffer } from './FareUpgradeOffer';
import { SeatsFooter } from './SeatsFooter';
import { useSeatSteps } from './useSeatSteps';
import type { useSeatmaps } from './useSeatmaps';

export interface SeatsProps {
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
  maps: ReturnType<typeof useSeatmaps>;
  /** Opened from the cart. */
  isModal: boolean;
}

const colorOf = (index: number) => travelerColorList[index % travelerColorList.length]!;

const nameOf = ({ firstName, lastName }: BookingTravelerUIModel, infant?: string): string =>
  infant ? `${firstName} + ${infant}` : `${firstName} ${lastName?.charAt(0) ?? ''}.`;

/** The cabin of one flight, and who sits where. */
export const SeatsOfFlight = ({ step, cart, maps, isModal }: SeatsProps) => {
  const t = useTexts();
  const choice = useSeatChoice();
  const { seatmap, segmentCode, segmentIndex, holders, active, assignedInfants, pressed } = choice;
  const travelers = useMemo(
    () => choice.travelers.toArray().filter((one) => one instanceof BookingTravelerUIModel),
    [choice.travelers],
  );
  const steps = useSeatSteps({ step, cart, maps, isModal, choice, travelers });
  const [isAskedForExit, setAskedForExit] = useState(false);
  const [isLeavingWithout, setLeavingWithout] = useState(false);

  const { paxType, carriesInfant } = choice.sitter;
  const stateOf = useCallback(
    (seat: SeatUIModel, sectionCode: string): SeatState => {
      const holder = holders[seat.code];
      const traveler = holder === undefined ? undefined : travelers[holder];
      if (traveler) {
        const initials = traveler.getTravelerInitials();
        return {
          look: 'held',
          initials,
          name: traveler.firstName ?? '',
          color: colorOf(holder!),
        };
      }
      const isOpen =
        seat.status === 'AVAILABLE' &&
        seat.choice !== undefined &&
        (cart.getAvailableSelectingFares(segmentIndex) as string[]).includes(sectionCode) &&
        (steps.offersUpgrades || !('upsell' in seat.choice));
      if (!isOpen) return { look: 'taken' };
      return isBarred(seat, { paxType, carriesInfant })
        ? { look: 'barred' }
        : { look: 'free', price: priceOfSeat(seat, seatmap ?? {}) };
    },
    [holders, travelers, cart, segmentIndex, steps.offersUpgrades, paxType, carriesInfant, seatmap],
  );

  const writePrice = usePriceLine();
  const priceOf = (code: string) =>
    writePrice({
      total: seatmap?.seatSummary?.getPriceBySectionCode(code, true) ?? 0,
      currencyCode: seatmap?.getCurrencyCode() ?? cart.getCurrencyCode() ?? undefined,
    });

  const segment = cart.getSegmentBySegmentIndexForSeatmap(segmentIndex);
  const place = () => {
    const leg = cart.getLegIndexBySegmentIndex(segmentIndex);
    const isRoundTrip = cart.getTripType() === TripTypes.ROUND_TRIP;
    const way = leg === 0 ? 'DEPARTURE_FLIGHT' : 'RETURN_FLIGHT';
    const name = t(`NATIVE_BOOKING_SEATMAP_${isRoundTrip ? way : 'FLIGHT'}`);
    return `${name} ${segmentIndex + 1}/${cart.getSegmentCodesForSeatmap()?.length}`;
  };

  const take = (seat: SeatUIModel) => {
    if (seat.choice?.isExitRowSeat) setAskedForExit(true);
    else choice.save(seat);
  };

  const isUpgrade = Boolean(pressed?.choice && 'upsell' in pressed.choice) && !choice.isRemoving;
  const panel = seatmap && pressed && !isUpgrade && (
    <SeatPanel
      seatmap={seatmap}
      sectionCode={choice.pressedSection}
      seat={pressed}
      price={priceOfSeat(pressed, seatmap)}
      x={choice.pressedX}
      onClose={choice.close}
      button={
        choice.isRemoving
          ? { text: t('NATIVE_BOOKING_REMOVE_SEAT'), onPress: () => choice.remove(pressed) }
          : { text: t('NATIVE_BOOKING_SELECT_SEAT'), onPress: () => take(pressed) }
      }
    />
  );
  const about = seatmap && choice.about && (
    <SeatPanel seatmap={seatmap} sectionCode={choice.about} onClose={choice.closeAbout} />
  );
  return (
    <Step
      step={step}
      scrolls={false}
      header={
        <SeatStrip
          from={segment?.departureAirport ?? ''}
          to={segment?.arrivalAirport ?? ''}
          place={place()}
          active={active}
          onSelect={choice.select}
          travelers={travelers.map((traveler, index) => {
            const held = traveler.getSegmentChoiceBySegmentCode(segmentCode);
            return {
              id: traveler.id ?? String(index),
              name: nameOf(traveler, assignedInfants[traveler.id ?? '']),
              seat: held?.getSeatCode(),
              price: { total: priceOfChoice(held) },
              color: colorOf(index),
            };
          })}
        />
      }
      footer={
        isDrawn(seatmap) &&
        (panel || about || (
          <SeatsFooter
            {...{ cart, travelers, steps, isModal, isFinal: choice.isFinalSegment }}
            onSkip={() => setLeavingWithout(true)}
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
          priceOf={priceOf}
          onShowSection={choice.showAbout}
          barredText={choice.barredText}
        />
      ) : (
        <SeatmapUnavailable
          segment={segmentCode}
          isFinalSegment={choice.isFinalSegment}
          onContinuePress={steps.finish}
          onNextFlightPress={steps.goOn}
          onPreviousFlightPress={segmentIndex > 0 ? steps.goBack : undefined}
        />
      )}
      {Array.from({ length: segmentIndex }, (_, index) => (
        <BackToFlight key={index} onBack={steps.goBack} />
      ))}
      <ContinueWithoutSeatSelectionModal
        visible={isLeavingWithout}
        travelersNumber={travelers.length}
        isFinalSegment={choice.isFinalSegment}
        onSelectSeatPress={() => setLeavingWithout(false)}
        onContinueWithoutSeatSelectionPress={() => {
          setLeavingWithout(false);
          return steps.finish();
        }}
        onNextFlightPress={() => {
          setLeavingWithout(false);
          steps.goOn();
        }}
      />
      <SeatWarningModal
        visible={isAskedForExit && pressed !== null}
        saveSeat={() => {
          setAskedForExit(false);
          if (pressed) choice.save(pressed);
        }}
        pickNewSeat={() => {
          setAskedForExit(false);
          choice.close();
        }}
      />
      {isUpgrade && pressed && (
        <FareUpgradeOffer
          {...{ cart, segmentIndex, seat: pressed, travelersNumber: travelers.length }}
          isBusy={step.isBusy}
          onAccept={() => steps.upgrade(pressed)}
          onClose={choice.close}
        />
      )}
    </Step>
  );
};

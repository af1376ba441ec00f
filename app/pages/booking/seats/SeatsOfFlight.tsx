import { useMemo } from 'react';

import {
  AfterTheSeats,
  BackToFlight,
  fareOf,
  isDrawn,
  SeatMap,
  SeatmapUnavailableModal,
  usePriceLine,
} from '#/components/seat-map';
import { Step } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import { checkSectionBenefit } from '#/models/cart/seatHelpers';
import { isBookingTraveler } from '#/store/seatmapSelectors';

import { ChosenSeat } from './ChosenSeat';
import { FareUpgradeOffer } from './FareUpgradeOffer';
import { SeatsFooter } from './SeatsFooter';
import { SeatsHeader } from './SeatsHeader';
import { SelectSeatView } from './SelectSeatView';
import { useSeatState } from './useSeatState';
import { type SeatsProps, useSeatSteps } from './useSeatSteps';

/** The cabin of one flight, and who sits where. */
export const SeatsOfFlight = ({ step, cart, seating }: SeatsProps) => {
  const { choice } = seating;
  const { seatmap, segmentCode, segmentIndex, isFinalSegment: isFinal, pressed } = choice;
  const { active, assignedInfants } = choice;
  const travelers = useMemo(
    () => choice.travelers.toArray().filter(isBookingTraveler),
    [choice.travelers],
  );
  const traveler = travelers[active];
  const steps = useSeatSteps({ step, cart, seating, travelers });
  const { offersUpgrades } = steps;
  const stateOf = useSeatState({ cart, choice, travelers, offersUpgrades });

  const writePrice = usePriceLine();
  const priceOf = (code: string) => {
    const price = seatmap?.seatSummary?.getPriceBySectionCode(code, true);
    if (!price || (code === SEAT_TYPES.FIRST_CLASS && !offersUpgrades)) return undefined;
    const total = traveler && checkSectionBenefit(traveler, code) ? 0 : price;
    const currencyCode = seatmap?.getCurrencyCode() ?? cart.getCurrencyCode() ?? undefined;
    return writePrice({ total, currencyCode });
  };

  const isUpgrade = pressed && fareOf(pressed) !== undefined && !choice.isRemoving;
  const drawFooter = () => {
    if (!isDrawn(seatmap)) return undefined;
    if (pressed && !isUpgrade) {
      return (
        <ChosenSeat
          key={pressed.code}
          {...{ choice, traveler, seatmap }}
          seat={pressed}
          onRemove={steps.remove}
        />
      );
    }
    return choice.about ? (
      <SelectSeatView seatmap={seatmap} sectionCode={choice.about} onClose={choice.closeAbout} />
    ) : (
      <SeatsFooter {...{ step, seating, steps, travelers }} />
    );
  };

  const footer = drawFooter();
  const { componentId } = step.props;
  const leave = () =>
    step.isAside ? NavigationService.dismissModal(componentId) : NavigationService.pop(componentId);

  return (
    <Step
      step={step}
      scrolls={false}
      isLoading={seating.maps.isLoading}
      header={
        <SeatsHeader
          {...{ cart, travelers, segmentCode, segmentIndex, active, assignedInfants }}
          onSelect={choice.select}
        />
      }
      footer={footer && <AfterTheSeats>{footer}</AfterTheSeats>}
    >
      {isDrawn(seatmap) ? (
        <SeatMap
          seatmap={seatmap}
          flightNumber={
            cart.getSegmentBySegmentIndexForSeatmap(segmentIndex)?.getOperatingFlightNumber() ?? ''
          }
          stateOf={stateOf}
          onPress={choice.press}
          pressed={pressed?.code}
          priceOf={priceOf}
          onShowSection={choice.showAbout}
          barredText={choice.barredText}
        />
      ) : (
        <SeatmapUnavailableModal
          segment={segmentCode}
          isFinalSegment={isFinal}
          onContinuePress={steps.finish}
          onNextFlightPress={seating.goOn}
          isFirstSegment={segmentIndex === 0}
          onBack={segmentIndex > 0 ? seating.goBack : leave}
        />
      )}
      {Array.from({ length: segmentIndex }, (_, index) => (
        <BackToFlight key={index} onBack={seating.goBack} />
      ))}
      {isUpgrade && (
        <FareUpgradeOffer
          {...{ cart, segmentIndex, seat: pressed, travelersNumber: travelers.length }}
          onAccept={() => steps.upgrade(pressed)}
          onClose={choice.close}
        />
      )}
    </Step>
  );
};

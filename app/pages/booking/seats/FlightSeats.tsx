import { useMemo } from 'react';

import {
  DeferredContent,
  BackToPreviousFlight,
  getUpsellFare,
  canShowSeatmap,
  SeatMap,
  SeatmapUnavailableModal,
  useSectionPriceFormatter,
} from '#/components/seat-map';
import { Step } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import { checkSectionBenefit } from '#/models/cart/seatHelpers';
import { isBookingTraveler } from '#/store/cart/seatmapSelectors';

import { SelectedSeatPanel } from './SelectedSeatPanel';
import { FareUpgradeOffer } from './FareUpgradeOffer';
import { SeatsFooter } from './SeatsFooter';
import { SeatsHeader } from './SeatsHeader';
import { SelectSeatView } from './SelectSeatView';
import { useSeatState } from './useSeatState';
import { type SeatsProps, useBookingSeatActions } from './useBookingSeatActions';

export const FlightSeats = ({ step, cart, seatAssignment }: SeatsProps) => {
  const { selection } = seatAssignment;
  const { seatmap, segmentCode, segmentIndex, isFinalSegment: isFinal, pressed } = selection;
  const { currentTravelerIndex, assignedInfants } = selection;
  const travelers = useMemo(
    () => selection.travelers.toArray().filter(isBookingTraveler),
    [selection.travelers],
  );
  const traveler = travelers[currentTravelerIndex];
  const actions = useBookingSeatActions({ step, cart, seatAssignment, travelers });
  const { offersUpgrades } = actions;
  const getSeatState = useSeatState({ cart, selection, travelers, offersUpgrades });

  const formatSectionPrice = useSectionPriceFormatter();
  const getSectionPrice = (code: string) => {
    const price = seatmap?.seatSummary?.getPriceBySectionCode(code, true);
    if (!price || (code === SEAT_TYPES.FIRST_CLASS && !offersUpgrades)) return undefined;
    const total = traveler && checkSectionBenefit(traveler, code) ? 0 : price;
    const currencyCode = seatmap?.getCurrencyCode() ?? cart.getCurrencyCode() ?? undefined;
    return formatSectionPrice({ total, currencyCode });
  };

  const isUpgrade = pressed && getUpsellFare(pressed) !== undefined && !selection.isRemoving;
  const renderFooter = () => {
    if (!canShowSeatmap(seatmap)) return undefined;
    if (pressed && !isUpgrade) {
      return (
        <SelectedSeatPanel
          key={pressed.code}
          {...{ selection, traveler, seatmap }}
          seat={pressed}
          onRemove={actions.remove}
        />
      );
    }
    return selection.openSection ? (
      <SelectSeatView
        seatmap={seatmap}
        sectionCode={selection.openSection}
        onClose={selection.closeSectionPanel}
      />
    ) : (
      <SeatsFooter {...{ step, seatAssignment, actions, travelers }} />
    );
  };

  const footer = renderFooter();
  const { componentId } = step.props;
  const closeScreen = () =>
    step.isOpenedFromCart
      ? NavigationService.dismissModal(componentId)
      : NavigationService.pop(componentId);

  return (
    <Step
      step={step}
      scrollable={false}
      isLoading={seatAssignment.seatmapsLoad.isLoading}
      header={
        <SeatsHeader
          {...{ cart, travelers, segmentCode, segmentIndex, currentTravelerIndex, assignedInfants }}
          onSelect={selection.select}
        />
      }
      footer={footer && <DeferredContent>{footer}</DeferredContent>}
    >
      {canShowSeatmap(seatmap) ? (
        <SeatMap
          seatmap={seatmap}
          flightNumber={
            cart.getSegmentBySegmentIndexForSeatmap(segmentIndex)?.getOperatingFlightNumber() ?? ''
          }
          getSeatState={getSeatState}
          onPress={selection.press}
          pressed={pressed?.code}
          getSectionPrice={getSectionPrice}
          onShowSection={selection.showSectionPanel}
          restrictionReason={selection.restrictionReason}
        />
      ) : (
        <SeatmapUnavailableModal
          segment={segmentCode}
          isFinalSegment={isFinal}
          onContinuePress={actions.finish}
          onNextFlightPress={seatAssignment.goToNextFlight}
          isFirstSegment={segmentIndex === 0}
          onBack={segmentIndex > 0 ? seatAssignment.goToPreviousFlight : closeScreen}
        />
      )}
      {Array.from({ length: segmentIndex }, (_, index) => (
        <BackToPreviousFlight key={index} onBack={seatAssignment.goToPreviousFlight} />
      ))}
      {isUpgrade && (
        <FareUpgradeOffer
          {...{ cart, segmentIndex, seat: pressed, travelersNumber: travelers.length }}
          onAccept={() => actions.upgrade(pressed)}
          onClose={selection.close}
        />
      )}
    </Step>
  );
};

import { memo, useDeferredValue, useEffect } from 'react';

import { formatTravelerName, SeatStrip, type useSeatSelection } from '#/components/seat-map';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { getSeatChoicePrice } from '#/models/booking/seatPrices';
import { getTravelerColor } from '#/models/booking/travelerColorList';
import { TripTypes } from '#/models/booking/tripTypes';
import { useScreenId } from '#/platform/navigation';

type SeatSelection = ReturnType<typeof useSeatSelection>;

interface Props extends Pick<
  SeatSelection,
  'segmentCode' | 'segmentIndex' | 'currentTravelerIndex' | 'assignedInfants'
> {
  cart: BookingShoppingCartUIModel;
  travelers: readonly BookingTravelerUIModel[];
  onSelect: SeatSelection['select'];
}

/** The title is deferred, so that a press shows its effect on the page first. */
const TopBarTitle = ({ route }: { route: string }) => {
  const componentId = useScreenId();
  const title = useDeferredValue(route);
  useEffect(() => NavigationService.setTitle(componentId, { title }), [componentId, title]);
  return null;
};

export const SeatsHeader = memo((props: Props) => {
  const {
    cart,
    travelers,
    segmentCode,
    segmentIndex,
    currentTravelerIndex,
    assignedInfants,
    onSelect,
  } = props;
  const t = useTranslations();
  const segment = cart.getSegmentBySegmentIndexForSeatmap(segmentIndex);
  const isRoundTrip = cart.getTripType() === TripTypes.ROUND_TRIP;
  const direction =
    cart.getLegIndexBySegmentIndex(segmentIndex) === 0 ? 'DEPARTURE_FLIGHT' : 'RETURN_FLIGHT';
  const route = `${segment?.departureAirport} → ${segment?.arrivalAirport}`;
  return (
    <>
      <TopBarTitle route={route} />
      <SeatStrip
        flight={segmentCode}
        from={segment?.departureAirport}
        to={segment?.arrivalAirport}
        flightInfo={{
          flightNumber: segment?.getOperatingFlightNumber() ?? '',
          direction: t(`NATIVE_BOOKING_SEATMAP_${isRoundTrip ? direction : 'FLIGHT'}`),
          position: segmentIndex + 1,
          count: cart.getSegmentCodesForSeatmap()?.length ?? 1,
        }}
        currentTravelerIndex={currentTravelerIndex}
        onSelect={onSelect}
        travelers={travelers.map((traveler, index) => {
          const segmentChoice = traveler.getSegmentChoiceBySegmentCode(segmentCode);
          return {
            id: traveler.id ?? String(index),
            name: formatTravelerName(traveler, assignedInfants[traveler.id ?? '']),
            seat: segmentChoice?.getSeatCode(),
            price: { total: getSeatChoicePrice(traveler, segmentChoice) },
            color: getTravelerColor(index),
          };
        })}
      />
    </>
  );
});

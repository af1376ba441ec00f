import { memo, useDeferredValue, useEffect } from 'react';

import { nameSitter, SeatStrip, type useSeatChoice } from '#/components/seat-map';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { priceOfChoice } from '#/models/booking/seatPrices';
import { colorOfTraveler } from '#/models/booking/travelerColorList';
import { TripTypes } from '#/models/booking/tripTypes';
import { useScreenId } from '#/platform/navigation';

type Choice = ReturnType<typeof useSeatChoice>;

interface Props extends Pick<
  Choice,
  'segmentCode' | 'segmentIndex' | 'active' | 'assignedInfants'
> {
  cart: BookingShoppingCartUIModel;
  travelers: readonly BookingTravelerUIModel[];
  onSelect: Choice['select'];
}

/** Names the flight in the bar. That of the next one follows the answer to the press. */
const TitleInBar = ({ route }: { route: string }) => {
  const componentId = useScreenId();
  const title = useDeferredValue(route);
  useEffect(() => NavigationService.setTitle(componentId, { title }), [componentId, title]);
  return null;
};

/** Which flight of the booking it is, and who sits where. */
export const SeatsHeader = memo((props: Props) => {
  const { cart, travelers, segmentCode, segmentIndex, active, assignedInfants, onSelect } = props;
  const t = useTexts();
  const segment = cart.getSegmentBySegmentIndexForSeatmap(segmentIndex);
  const isRoundTrip = cart.getTripType() === TripTypes.ROUND_TRIP;
  const way =
    cart.getLegIndexBySegmentIndex(segmentIndex) === 0 ? 'DEPARTURE_FLIGHT' : 'RETURN_FLIGHT';
  const route = `${segment?.departureAirport} → ${segment?.arrivalAirport}`;
  return (
    <>
      <TitleInBar route={route} />
      <SeatStrip
        flight={segmentCode}
        from={segment?.departureAirport}
        to={segment?.arrivalAirport}
        about={{
          flightNumber: segment?.getOperatingFlightNumber() ?? '',
          way: t(`NATIVE_BOOKING_SEATMAP_${isRoundTrip ? way : 'FLIGHT'}`),
          place: segmentIndex + 1,
          count: cart.getSegmentCodesForSeatmap()?.length ?? 1,
        }}
        active={active}
        onSelect={onSelect}
        travelers={travelers.map((traveler, index) => {
          const held = traveler.getSegmentChoiceBySegmentCode(segmentCode);
          return {
            id: traveler.id ?? String(index),
            name: nameSitter(traveler, assignedInfants[traveler.id ?? '']),
            seat: held?.getSeatCode(),
            price: { total: priceOfChoice(traveler, held) },
            color: colorOfTraveler(index),
          };
        })}
      />
    </>
  );
});

import { useState } from 'react';

import { Page } from '#/components/page/Page';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

import { BrandedFareBox, type FareOffer } from '../shared/fares';
import { useAmenities } from '../shared/amenities';
import { CabinAmenities } from './CabinAmenities';
import { LegFlights } from './LegFlights';
import { LegHeading } from './LegHeading';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FLIGHT_LEG_DETAIL: {
      leg: Leg;
      offer?: Omit<FareOffer, 'leg'>;
    };
  }
}

const FlightLegDetail = ({ componentId, leg, offer }: PropsOf<'BOOKING_FLIGHT_LEG_DETAIL'>) => {
  const flights = leg.segments?.collection ?? [];
  const loadedAmenities = useAmenities(flights);
  const [fare, setFare] = useState<LegFareEstimate | null>(null);
  return (
    <Page>
      <LegHeading leg={leg} />
      <LegFlights
        flights={flights}
        renderCabins={(flight) => (
          <>
            <CabinAmenities cabin="main" {...{ flight, loadedAmenities }} />
            <CabinAmenities cabin="premium" {...{ flight, loadedAmenities }} />
          </>
        )}
      />
      {offer && (
        <BrandedFareBox
          {...offer}
          leg={leg}
          selectedLegFare={fare}
          selectFare={setFare}
          continueWithSelectedFare={async (...selection) => {
            await NavigationService.dismissModal(componentId);
            return offer.continueWithSelectedFare(...selection);
          }}
        />
      )}
    </Page>
  );
};

FlightLegDetail.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOKING_FLIGHT_DETAILS_TITLE',
  showClose: true,
});

export default FlightLegDetail;

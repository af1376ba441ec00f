import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Toggle } from '#/components/controls/toggle';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { ColorKey } from '#/config/theme';
import { isFlexFare } from '#/models/booking/brandedFares';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';
import { useScreenId } from '#/platform/navigation';

import {
  type FareOffer,
  type FareToShow,
  type FlexibleOffer,
  getFareFamily,
  getFarePrice,
  getFaresToShow,
  getFareTexts,
  getFlexibleOffer,
  getUpgradePrice,
  PriceNote,
  SelectFareButton,
} from '../shared/fares';
import { useAmenities } from '../shared/amenities';
import { CabinAmenities } from './CabinAmenities';
import { FareDropdown } from './FareDropdown';
import { LegFlights } from './LegFlights';
import { LegHeading } from './LegHeading';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA: {
      leg: Leg;
      fareType?: string | null;
      offer?: Omit<FareOffer, 'leg'>;
    };
  }
}

interface FareFooterProps {
  offer: FareOffer;
  fare: NonNullable<FareToShow['fare']>;
  flexible?: FlexibleOffer;
  wantsFlexible: boolean;
  setWantsFlexible: (wantsFlexible: boolean) => void;
}

const FareFooter = (props: FareFooterProps) => {
  const { offer, fare, flexible, wantsFlexible, setWantsFlexible } = props;
  const t = useTranslations();
  const componentId = useScreenId();
  const fareToSelect = wantsFlexible && flexible ? flexible.fare : fare;
  const label = t('NATIVE_COMPARE_FARES_SWITCH_LABEL');
  return (
    <PageFooter>
      {flexible && (
        <View style={styles.flexible}>
          <View style={styles.texts}>
            <Text>{label}</Text>
            <Text variant="strong" tone="success">
              {getUpgradePrice(flexible.price, fare)}
            </Text>
          </View>
          <Toggle
            accessibilityLabel={label}
            value={wantsFlexible}
            onValueChange={setWantsFlexible}
          />
        </View>
      )}
      <SelectFareButton
        {...offer}
        isPrimary
        fare={fareToSelect}
        price={getFarePrice(fareToSelect, offer.showTUAPrice)}
        continueWithSelectedFare={async (leg, chosenFare) => {
          await NavigationService.dismissModal(componentId);
          return offer.continueWithSelectedFare(leg, chosenFare);
        }}
      />
      <PriceNote
        fare={fareToSelect}
        isReturnPending={offer.isReturnPending}
        showTUATag={offer.showTUATag}
      />
    </PageFooter>
  );
};

const AMENITY_COLORS: Partial<Record<FareType, ColorKey>> = {
  COACH_EC: 'FARE_BASIC_WEIGHT',
  COACH_CL: 'FARE_CLASSIC_BLUE',
  COACH_QV: 'FARE_QV_PLUS_BLUE',
  FIRST_FL: 'FARE_ALTIVA_BLUE',
  FIRST_PO: 'FARE_ALTIVA_BLUE',
};

const CabinComparison = (props: PropsOf<'BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA'>) => {
  const { leg, offer, fareType } = props;
  const t = useTranslations();
  const flights = leg.segments?.collection ?? [];
  const loadedAmenities = useAmenities(flights);
  const fares = getFaresToShow(leg, {
    seats: offer?.seats,
    isFlexible: isFlexFare(offer?.previouslySelectedFareType),
  }).filter(({ fare }) => fare);
  const [family, setFamily] = useState(fareType && getFareFamily(fareType));
  const shownFare = fares.find((fare) => fare.family === family) ?? fares[0];
  const type = shownFare?.fare?.fareType ?? fareType ?? '';
  const [wantsFlexible, setWantsFlexible] = useState(false);
  const flexible = offer && getFlexibleOffer(leg, type, offer.seats);
  const textFareType = (wantsFlexible && flexible?.fare.fareType) || type;
  const cabin = type.startsWith('FIRST') ? 'premium' : 'main';
  const fareTexts = getFareTexts(textFareType, leg);
  return (
    <Page
      footer={
        offer &&
        shownFare?.fare && (
          <FareFooter
            offer={{ ...offer, leg }}
            fare={shownFare.fare}
            {...{ flexible, wantsFlexible, setWantsFlexible }}
          />
        )
      }
    >
      <LegHeading leg={leg} />
      {shownFare && (
        <FareDropdown
          leg={leg}
          families={fares.map((fare) => fare.family)}
          value={shownFare.family}
          onSelect={setFamily}
        />
      )}
      {fareTexts && <Text variant="lead">{t(fareTexts.description)}</Text>}
      <LegFlights
        flights={flights}
        renderCabins={(flight) => (
          <CabinAmenities
            {...{ cabin, flight, loadedAmenities }}
            color={shownFare && AMENITY_COLORS[shownFare.family]}
          />
        )}
      />
    </Page>
  );
};

CabinComparison.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOKING_FLIGHT_DETAILS_TITLE',
  showClose: true,
});

const styles = StyleSheet.create({
  flexible: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
});

export default CabinComparison;

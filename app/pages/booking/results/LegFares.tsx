import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import type { FareTypeBenefits } from '#/services/content/fareTypeBenefits';
import { isRoundTripSearched } from '#/store/booking/bookingResults';
import { getStorefrontData } from '#/store/sessionSelectors';

import { BrandedFareBox, type FareOffer } from '../shared/fares';
import { useAirportFee } from './AirportFeeProvider';
import { FlightInfo } from './FlightInfo';
import type { FareSelectionState } from './useFareSelection';
import type { ScrollToOpened } from './useScrollToOpened';

interface LegFaresProps {
  leg: Leg;
  choice: FareSelectionState;
  fareTypeBenefits?: FareTypeBenefits;
  previousFareType?: string | null;
  scrollToOpened: ScrollToOpened;
  showTUATag: boolean;
}

export const LegFares = memo((props: LegFaresProps) => {
  const { leg, choice, fareTypeBenefits, previousFareType, scrollToOpened, showTUATag } = props;
  const t = useTranslations();
  const storefrontData = useSelector(getStorefrontData);
  const [withFee] = useAirportFee();
  const selectedLegFare = choice.selectedFare?.legFare;
  const { fareOptionsLabel: label, fareOptionsIcon: icon } = storefrontData ?? {};
  const ribbon = useMemo(() => ({ label, icon }), [label, icon]);
  const isRoundTrip = useSelector(isRoundTripSearched);
  const offer: Omit<FareOffer, 'leg' | 'continueWithSelectedFare'> = {
    fareTypeBenefits,
    previouslySelectedFareType: previousFareType,
    isReturnPending: isRoundTrip && !previousFareType,
    showTUAPrice: withFee,
    showTUATag,
    seats: choice.fareCriteria.seats,
    ribbon,
  };
  const openDetails = () =>
    NavigationService.showModal({
      screen: ScreenNames.BOOKING_FLIGHT_LEG_DETAILS_TOURIST_ALTIVA,
      passProps: {
        leg,
        fareType: selectedLegFare?.fareType,
        offer: {
          ...offer,
          continueWithSelectedFare: (_, legFare) => choice.addFareToCart({ leg, legFare }),
        },
      },
    });
  const selectFare = (legFare: LegFareEstimate | null, card: View | null) => {
    if (!legFare) return choice.clearFare(leg);
    scrollToOpened.rememberPressed(card);
    return choice.selectFare({ leg, legFare });
  };

  return (
    <View style={styles.fares}>
      <FlightInfo leg={leg} />
      <View style={styles.links}>
        <Link onPress={openDetails}>{t('NATIVE_BOOKING_FLIGHT_DETAILS_TITLE')}</Link>
        {fareTypeBenefits && (
          <Link
            onPress={() =>
              NavigationService.showModal({
                screen: ScreenNames.BOOKING_COMPARE_FARES,
                passProps: { leg, fareTypeBenefits },
              })
            }
          >
            {t('NATIVE_COMPARE_FARES_TITLE')}
          </Link>
        )}
      </View>
      <BrandedFareBox
        {...offer}
        leg={leg}
        selectedLegFare={selectedLegFare}
        selectFare={selectFare}
        continueWithSelectedFare={(_, legFare) => choice.continueWithFare({ leg, legFare })}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  fares: { gap: 16 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 16 },
});

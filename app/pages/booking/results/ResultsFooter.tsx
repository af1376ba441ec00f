import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import { AmountRow } from '#/components/layout/AmountRow';
import { Notice } from '#/components/page/Notice';
import { PageFooter } from '#/components/page/PageFooter';
import { Skeleton } from '#/components/page/Skeleton';
import { Price, StepFooter } from '#/components/step';
import { LiveRegion, NameAndDetail, useTranslations } from '#/components/text';
import { formatDateMedium, handleFormat } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getDepartureDateTime } from '#/models/booking/sortLegs';
import { getLostSelectionScope, isFareInCart } from '#/models/booking/selectFare';
import { isFailure, type RootState } from '#/store/asyncActions';
import { getBookingLegsCollectionsFiltered, getFlightOptions } from '#/store/bookingResults';
import { getBookingNumberOfLegs } from '#/store/bookingSelectors';
import { useConfig } from '#/store/storeHooks';

import { generateTitles } from '../shared/fares';
import { FilterButton } from './FilterButton';
import { formatTravelers, getEstimatedPrice, type FlightFare, toFareSelection } from './fares';
import { findClosestFare } from './soldOut';
import type { FareSelectionState } from './useFareSelection';
import type { Quote } from './useQuote';

const getFareName = ({ leg, legFare }: FlightFare): string =>
  generateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: legFare.fareType ?? '',
  }).cartTitle;

interface SoldOutNoticeProps {
  legIndex: number;
  soldOutFare: FlightFare;
  choice: FareSelectionState;
}

const SoldOutNotice = ({ legIndex, soldOutFare, choice }: SoldOutNoticeProps) => {
  const t = useTranslations();
  const config = useConfig();
  const legs = useSelector((state: RootState) =>
    getBookingLegsCollectionsFiltered(state, legIndex),
  );
  const alternative = findClosestFare(legs, soldOutFare, choice.fareCriteria);
  return (
    <PageFooter>
      <Notice
        kind="warning"
        title={t('NATIVE_BOOKING_RESULT_SOLD', { fare: getFareName(soldOutFare) })}
        action={
          alternative && {
            label: t('NATIVE_BOOKING_RESULT_NEXT_BEST_CTA'),
            onPress: () => choice.selectFare(alternative),
          }
        }
      >
        {alternative &&
          t('NATIVE_BOOKING_RESULT_NEXT_BEST', {
            fare: getFareName(alternative),
            time: handleFormat({ date: getDepartureDateTime(alternative.leg), ...config }),
            price: MessageFormat.formatCurrency(getEstimatedPrice(alternative.legFare, true)),
          })}
      </Notice>
    </PageFooter>
  );
};

interface Props {
  legIndex: number;
  travelers: string;
  choice: FareSelectionState;
  cart: BookingShoppingCartUIModel | null;
  quote?: Quote;
}

const useSelectedFarePrice = (
  selectedFare: FlightFare,
  { legIndex, travelers, cart, quote }: Props,
) => {
  const fareSelection = useMemo(
    () => toFareSelection(selectedFare, { legIndex, travelers }),
    [selectedFare, legIndex, travelers],
  );
  const lostChoices = useMemo(
    () => cart && getLostSelectionScope(cart, fareSelection),
    [cart, fareSelection],
  );
  const isInCart = cart !== null && isFareInCart(cart, fareSelection);
  const result = quote?.selectedFare.legFare === selectedFare.legFare ? quote.result : undefined;
  return {
    pricedCart: isInCart ? cart : isFailure(result) ? undefined : result,
    /** False if there is no quote, as after a failure: then the user continues without a price. */
    isPricing: !isInCart && !result && !lostChoices,
    lostChoices,
  };
};

const SelectedFareFooter = ({ selectedFare, ...props }: Props & { selectedFare: FlightFare }) => {
  const { legIndex, travelers, choice } = props;
  const t = useTranslations();
  const config = useConfig();
  const numberOfLegs = useSelector(getBookingNumberOfLegs) ?? 1;
  const { pricedCart, isPricing, lostChoices } = useSelectedFarePrice(selectedFare, props);
  const date = getDepartureDateTime(selectedFare.leg);
  const day = formatDateMedium(date, config.language);
  // A cart with an earlier selection already contains all legs.
  const pricedLegs = pricedCart?.getAllSegments().length ?? legIndex + 1;
  const title =
    pricedLegs < numberOfLegs
      ? 'NATIVE_BOOKING_RESULT_TOTAL_OF_LEG'
      : 'NATIVE_BOOKING_RESULT_TOTAL';
  const { total, currencyCode } = pricedCart?.meta?.total?.currency ?? {};
  const passengersText = t(title, { people: formatTravelers(travelers) });
  return (
    <StepFooter
      button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: () => choice.continueWithFare() }}
    >
      {lostChoices && (
        <Notice kind="warning">{t(`NATIVE_BOOKING_RESULT_CHOOSE_ANEW_${lostChoices}`)}</Notice>
      )}
      <LiveRegion
        message={
          pricedCart
            ? `${passengersText} ${MessageFormat.formatPrice(total ?? 0, currencyCode)}`
            : ''
        }
      >
        <AmountRow
          name={
            <NameAndDetail
              name={[day, handleFormat({ date, ...config }), getFareName(selectedFare)].join(' · ')}
              detail={
                isPricing || pricedCart ? passengersText : t('NATIVE_BOOKING_RESULT_TOTAL_UNKNOWN')
              }
            />
          }
          amount={
            isPricing ? (
              <Skeleton width={96} height={22} />
            ) : (
              pricedCart && (
                <Price
                  money={total ?? 0}
                  currencyCode={currencyCode ?? undefined}
                  alwaysShowsCents
                />
              )
            )
          }
        />
      </LiveRegion>
    </StepFooter>
  );
};

interface FooterProps extends Props {
  soldOutFare?: FlightFare;
  onApplyFilters: () => void;
}

/**
 * Shows the selected fare with its total price. The filter button is hidden while a flight is open,
 * as it would cover the prices.
 */
export const ResultsFooter = memo(({ soldOutFare, onApplyFilters, ...props }: FooterProps) => {
  const { legIndex, choice } = props;
  const { openLeg, selectedFare } = choice;
  const hasFlights = useSelector(
    (state: RootState) => getFlightOptions(state, legIndex).length > 0,
  );
  return (
    <>
      {hasFlights && !openLeg && <FilterButton {...{ legIndex, onApplyFilters }} />}
      {soldOutFare && <SoldOutNotice {...{ legIndex, soldOutFare, choice }} />}
      {!soldOutFare && selectedFare && <SelectedFareFooter {...{ selectedFare }} {...props} />}
    </>
  );
});

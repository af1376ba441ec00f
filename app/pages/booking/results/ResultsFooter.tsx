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
import type { FareChoice } from './useFareSelection';
import type { Quote } from './useQuote';

const getFareName = ({ leg, legFare }: FlightFare): string =>
  generateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: legFare.fareType ?? '',
  }).cartTitle;

interface SoldOutNoticeProps {
  legIndex: number;
  soldOutFare: FlightFare;
  choice: FareChoice;
}

/** Says that somebody else was faster, and what there is instead. */
const SoldOutNotice = ({ legIndex, soldOutFare, choice }: SoldOutNoticeProps) => {
  const t = useTranslations();
  const market = useConfig();
  const legs = useSelector((state: RootState) =>
    getBookingLegsCollectionsFiltered(state, legIndex),
  );
  const next = findClosestFare(legs, soldOutFare, choice.fareCriteria);
  return (
    <PageFooter>
      <Notice
        kind="warning"
        title={t('NATIVE_BOOKING_RESULT_SOLD', { fare: getFareName(soldOutFare) })}
        action={
          next && {
            label: t('NATIVE_BOOKING_RESULT_NEXT_BEST_CTA'),
            onPress: () => choice.pick(next),
          }
        }
      >
        {next &&
          t('NATIVE_BOOKING_RESULT_NEXT_BEST', {
            fare: getFareName(next),
            time: handleFormat({ date: getDepartureDateTime(next.leg), ...market }),
            price: MessageFormat.formatCurrency(getEstimatedPrice(next.legFare, true)),
          })}
      </Notice>
    </PageFooter>
  );
};

interface Props {
  legIndex: number;
  travelers: string;
  choice: FareChoice;
  /** Of the booking. It holds what was taken before. */
  cart: BookingShoppingCartUIModel | null;
  /** The last one. */
  quote?: Quote;
}

/** What everybody pays with the picked fare, and what it changes in a trip that was chosen before. */
const useSelectedFarePrice = (picked: FlightFare, { legIndex, travelers, cart, quote }: Props) => {
  const taken = useMemo(
    () => toFareSelection(picked, { legIndex, travelers }),
    [picked, legIndex, travelers],
  );
  const lostChoices = useMemo(() => cart && getLostSelectionScope(cart, taken), [cart, taken]);
  const isHeld = cart !== null && isFareInCart(cart, taken);
  const answer = quote?.picked.legFare === picked.legFare ? quote.answer : undefined;
  return {
    pricedCart: isHeld ? cart : isFailure(answer) ? undefined : answer,
    /** Who cannot be told a price goes on without one. */
    isPricing: !isHeld && !answer,
    /** Seats or extras have to be chosen anew. */
    lostChoices,
  };
};

const SelectedFareFooter = ({ picked, ...props }: Props & { picked: FlightFare }) => {
  const { legIndex, travelers, choice } = props;
  const t = useTranslations();
  const market = useConfig();
  const numberOfLegs = useSelector(getBookingNumberOfLegs) ?? 1;
  const { pricedCart, isPricing, lostChoices } = useSelectedFarePrice(picked, props);
  const date = getDepartureDateTime(picked.leg);
  const day = formatDateMedium(date, market.language);
  // A trip that was chosen before is in the cart with all its legs.
  const pricedLegs = pricedCart?.getAllSegments().length ?? legIndex + 1;
  const title =
    pricedLegs < numberOfLegs
      ? 'NATIVE_BOOKING_RESULT_TOTAL_OF_LEG'
      : 'NATIVE_BOOKING_RESULT_TOTAL';
  const { total, currencyCode } = pricedCart?.meta?.total?.currency ?? {};
  const people = t(title, { people: formatTravelers(travelers) });
  return (
    <StepFooter button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: () => choice.goOn() }}>
      {lostChoices && (
        <Notice kind="warning">{t(`NATIVE_BOOKING_RESULT_CHOOSE_ANEW_${lostChoices}`)}</Notice>
      )}
      <LiveRegion
        message={
          pricedCart ? `${people} ${MessageFormat.formatPrice(total ?? 0, currencyCode)}` : ''
        }
      >
        <AmountRow
          name={
            <NameAndDetail
              name={[day, handleFormat({ date, ...market }), getFareName(picked)].join(' · ')}
              detail={isPricing || pricedCart ? people : t('NATIVE_BOOKING_RESULT_TOTAL_UNKNOWN')}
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

/** What the picked fare is and costs everybody, and the way on. The filters float above it while no flight is open, whose prices they would cover. */
export const ResultsFooter = memo(({ soldOutFare, onApplyFilters, ...props }: FooterProps) => {
  const { legIndex, choice } = props;
  const { openLeg, picked } = choice;
  const hasFlights = useSelector(
    (state: RootState) => getFlightOptions(state, legIndex).length > 0,
  );
  return (
    <>
      {hasFlights && !openLeg && <FilterButton {...{ legIndex, onApplyFilters }} />}
      {soldOutFare && <SoldOutNotice {...{ legIndex, soldOutFare, choice }} />}
      {!soldOutFare && picked && <SelectedFareFooter {...{ picked }} {...props} />}
    </>
  );
});

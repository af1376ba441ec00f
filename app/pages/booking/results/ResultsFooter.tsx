import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import { AmountRow } from '#/components/layout/AmountRow';
import { Notice } from '#/components/page/Notice';
import { PageFooter } from '#/components/page/PageFooter';
import { Skeleton } from '#/components/page/Skeleton';
import { Price, StepFooter } from '#/components/step';
import { Announced, NameAndDetail, useTexts } from '#/components/text';
import { formatDateMedium, handleFormat } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getDepartureDateTime } from '#/models/booking/legOrder';
import { findLostChoices, holdsFare } from '#/models/booking/takeFare';
import { isFailure, type RootState } from '#/store/asyncActions';
import { getBookingLegsCollectionsFiltered, getLegs } from '#/store/bookingResults';
import { getBookingNumberOfLegs } from '#/store/bookingSelectors';
import { useConfig } from '#/store/storeHooks';

import { generateTitles } from '../shared/fares';
import { FilterButton } from './FilterButton';
import { describeTravelers, getPrice, type PickedFare, toTaken } from './fares';
import { findNextBest } from './soldOut';
import type { FareChoice } from './useFareChoice';
import type { Quote } from './useQuote';

const nameFare = ({ leg, legFare }: PickedFare): string =>
  generateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: legFare.fareType ?? '',
  }).cartTitle;

interface SoldOutProps {
  legIndex: number;
  sold: PickedFare;
  choice: FareChoice;
}

/** Says that somebody else was faster, and what there is instead. */
const SoldOut = ({ legIndex, sold, choice }: SoldOutProps) => {
  const t = useTexts();
  const market = useConfig();
  const legs = useSelector((state: RootState) =>
    getBookingLegsCollectionsFiltered(state, legIndex),
  );
  const next = findNextBest(legs, sold, choice.buyer);
  return (
    <PageFooter>
      <Notice
        kind="warning"
        title={t('NATIVE_BOOKING_RESULT_SOLD', { fare: nameFare(sold) })}
        action={
          next && {
            label: t('NATIVE_BOOKING_RESULT_NEXT_BEST_CTA'),
            onPress: () => choice.pick(next),
          }
        }
      >
        {next &&
          t('NATIVE_BOOKING_RESULT_NEXT_BEST', {
            fare: nameFare(next),
            time: handleFormat({ date: getDepartureDateTime(next.leg), ...market }),
            price: MessageFormat.formatCurrency(getPrice(next.legFare, true)),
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
const usePriceOf = (picked: PickedFare, { legIndex, travelers, cart, quote }: Props) => {
  const taken = useMemo(
    () => toTaken(picked, { legIndex, travelers }),
    [picked, legIndex, travelers],
  );
  const lostChoices = useMemo(() => cart && findLostChoices(cart, taken), [cart, taken]);
  const isHeld = cart !== null && holdsFare(cart, taken);
  const answer = quote?.picked.legFare === picked.legFare ? quote.answer : undefined;
  return {
    pricedCart: isHeld ? cart : isFailure(answer) ? undefined : answer,
    /** Who cannot be told a price goes on without one. */
    isPricing: !isHeld && !answer,
    /** Seats or extras have to be chosen anew. */
    lostChoices,
  };
};

const Picked = ({ picked, ...props }: Props & { picked: PickedFare }) => {
  const { legIndex, travelers, choice } = props;
  const t = useTexts();
  const market = useConfig();
  const numberOfLegs = useSelector(getBookingNumberOfLegs) ?? 1;
  const { pricedCart, isPricing, lostChoices } = usePriceOf(picked, props);
  const date = getDepartureDateTime(picked.leg);
  const day = formatDateMedium(date, market.language);
  // A trip that was chosen before is in the cart with all its legs.
  const pricedLegs = pricedCart?.getAllSegments().length ?? legIndex + 1;
  const title =
    pricedLegs < numberOfLegs
      ? 'NATIVE_BOOKING_RESULT_TOTAL_OF_LEG'
      : 'NATIVE_BOOKING_RESULT_TOTAL';
  const { total, currencyCode } = pricedCart?.meta?.total?.currency ?? {};
  const people = t(title, { people: describeTravelers(travelers) });
  return (
    <StepFooter button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: () => choice.goOn() }}>
      {lostChoices && (
        <Notice kind="warning">{t(`NATIVE_BOOKING_RESULT_CHOOSE_ANEW_${lostChoices}`)}</Notice>
      )}
      <Announced
        words={pricedCart ? `${people} ${MessageFormat.formatPrice(total ?? 0, currencyCode)}` : ''}
      >
        <AmountRow
          name={
            <NameAndDetail
              name={[day, handleFormat({ date, ...market }), nameFare(picked)].join(' · ')}
              detail={isPricing || pricedCart ? people : t('NATIVE_BOOKING_RESULT_TOTAL_UNKNOWN')}
            />
          }
          amount={
            isPricing ? (
              <Skeleton width={96} height={22} />
            ) : (
              pricedCart && (
                <Price money={total ?? 0} currencyCode={currencyCode ?? undefined} isSum />
              )
            )
          }
        />
      </Announced>
    </StepFooter>
  );
};

interface FooterProps extends Props {
  sold?: PickedFare;
  onApplyFilters: () => void;
}

/** What the picked fare is and costs everybody, and the way on. The filters float above it while no flight is open, whose prices they would cover. */
export const ResultsFooter = memo(({ sold, onApplyFilters, ...props }: FooterProps) => {
  const { legIndex, choice } = props;
  const { openLeg, picked } = choice;
  const hasFlights = useSelector((state: RootState) => getLegs(state, legIndex).length > 0);
  return (
    <>
      {hasFlights && !openLeg && <FilterButton {...{ legIndex, onApplyFilters }} />}
      {sold && <SoldOut {...{ legIndex, sold, choice }} />}
      {!sold && picked && <Picked {...{ picked }} {...props} />}
    </>
  );
});

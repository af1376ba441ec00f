import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { AmountRow } from '#/components/layout/amount-row';
import { Notice } from '#/components/page/Notice';
import { PageFooter } from '#/components/page/PageFooter';
import { Skeleton } from '#/components/page/skeleton';
import { Price, StepFooter } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { formatDateMedium, handleFormat } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import { getDepartureDateTime } from '#/models/booking/legOrder';
import { getBookingNumberOfLegs } from '#/store/bookingSelectors';
import { useConfig } from '#/store/storeHooks';

import { generateTitles } from '../shared/fares';
import { describeTravelers, getPrice, type PickedFare } from './fares';
import { findNextBest } from './soldOut';
import type { FareChoice } from './useFareChoice';

const nameFare = ({ leg, legFare }: PickedFare): string =>
  generateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: legFare.fareType ?? '',
  }).cartTitle;

/** Says that somebody else was faster, and what there is instead. */
const SoldOut = ({ sold, choice }: { sold: PickedFare; choice: FareChoice }) => {
  const t = useTexts();
  const market = useConfig();
  const next = findNextBest(choice.legs, sold, choice.buyer);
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
}

/** What the picked fare is and costs everybody, and the way on. */
export const ResultsFooter = ({ legIndex, travelers, choice }: Props) => {
  const t = useTexts();
  const market = useConfig();
  const numberOfLegs = useSelector(getBookingNumberOfLegs) ?? 1;
  const { picked, pricedCart, isPricing, lostChoices, sold, goOn } = choice;
  if (sold) return <SoldOut sold={sold} choice={choice} />;
  if (!picked) return null;
  const date = getDepartureDateTime(picked.leg);
  const day = formatDateMedium(date, market.language);
  // A trip that was chosen before is in the cart with all its legs.
  const pricedLegs = pricedCart?.getAllSegments().length ?? legIndex + 1;
  const title =
    pricedLegs < numberOfLegs
      ? 'NATIVE_BOOKING_RESULT_TOTAL_OF_LEG'
      : 'NATIVE_BOOKING_RESULT_TOTAL';
  const { total, currencyCode } = pricedCart?.meta?.total?.currency ?? {};
  return (
    <StepFooter
      beside={false}
      button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: () => goOn() }}
    >
      {lostChoices && (
        <Notice kind="warning">{t(`NATIVE_BOOKING_RESULT_CHOOSE_ANEW_${lostChoices}`)}</Notice>
      )}
      <AmountRow
        name={
          <View>
            <Text variant="strong">
              {[day, handleFormat({ date, ...market }), nameFare(picked)].join(' · ')}
            </Text>
            <Text variant="caption" tone="quiet">
              {t(title, { people: describeTravelers(travelers) })}
            </Text>
          </View>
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
    </StepFooter>
  );
};

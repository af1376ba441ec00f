import { memo, useMemo } from 'react';
import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { StepFooter } from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { formatDateMedium, handleFormat } from '#/config/dates';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getDepartureDateTime } from '#/models/booking/sortLegs';
import { getLostSelectionScope } from '#/models/booking/selectFare';
import type { RootState } from '#/store/asyncActions';
import { getFlightOptions } from '#/store/booking/bookingResults';
import { useConfig } from '#/store/storeHooks';

import { generateTitles } from '../shared/fares';
import { FilterButton } from './FilterButton';
import { type FlightFare, toFareSelection } from './fares';
import type { FareSelectionState } from './useFareSelection';

const getFareName = ({ leg, legFare }: FlightFare): string =>
  generateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: legFare.fareType ?? '',
  }).cartTitle;

interface Props {
  legIndex: number;
  travelers: string;
  choice: FareSelectionState;
  cart: BookingShoppingCartUIModel | null;
}

const SelectedFareFooter = ({
  selectedFare,
  legIndex,
  travelers,
  choice,
  cart,
}: Props & { selectedFare: FlightFare }) => {
  const t = useTranslations();
  const config = useConfig();
  const lostChoices = useMemo(
    () =>
      cart && getLostSelectionScope(cart, toFareSelection(selectedFare, { legIndex, travelers })),
    [cart, selectedFare, legIndex, travelers],
  );
  const date = getDepartureDateTime(selectedFare.leg);
  const day = formatDateMedium(date, config.language);
  return (
    <StepFooter
      button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: () => choice.continueWithFare() }}
    >
      {lostChoices && (
        <Notice kind="warning">{t(`NATIVE_BOOKING_RESULT_CHOOSE_ANEW_${lostChoices}`)}</Notice>
      )}
      <Text variant="strong">
        {[day, handleFormat({ date, ...config }), getFareName(selectedFare)].join(' · ')}
      </Text>
    </StepFooter>
  );
};

interface FooterProps extends Props {
  onApplyFilters: () => void;
}

/**
 * Shows the selected fare. The filter button is hidden while a flight is open, as it would cover the
 * prices.
 */
export const ResultsFooter = memo(({ onApplyFilters, ...props }: FooterProps) => {
  const { legIndex, choice } = props;
  const { openLeg, selectedFare } = choice;
  const hasFlights = useSelector(
    (state: RootState) => getFlightOptions(state, legIndex).length > 0,
  );
  return (
    <>
      {hasFlights && !openLeg && <FilterButton {...{ legIndex, onApplyFilters }} />}
      {selectedFare && <SelectedFareFooter {...{ selectedFare }} {...props} />}
    </>
  );
});

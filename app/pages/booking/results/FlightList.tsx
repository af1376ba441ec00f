import { type ReactNode, useDeferredValue, useMemo } from 'react';
import type { View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useStableCallback } from '#/components/page/useStableCallback';
import { PageMessage } from '#/components/page/PageMessage';
import { useTranslations } from '#/components/text';
import type { Leg } from '#/models/booking/Leg';
import { useConfig } from '#/store/storeHooks';

import { getLegKey } from './fares';
import { FlightCard } from './FlightCard';
import { PricesContext, type PriceDisplayOptions } from './LowestPrice';

const INITIAL_CARD_COUNT = 6;
const NO_LEGS: readonly Leg[] = [];

/**
 * After a change of the list, returns only its first legs and those that are already rendered. A
 * deferred render adds the others.
 */
const useProgressiveLegs = (legs: readonly Leg[]): readonly Leg[] => {
  const deferredLegs = useDeferredValue(legs, NO_LEGS);
  return useMemo(() => {
    if (deferredLegs === legs) return legs;
    // A repeated search returns new objects for the same flights.
    const renderedKeys = new Set(deferredLegs.map(getLegKey));
    return legs.filter(
      (leg, index) => index < INITIAL_CARD_COUNT || renderedKeys.has(getLegKey(leg)),
    );
  }, [legs, deferredLegs]);
};

interface Props {
  legs: readonly Leg[];
  prices: PriceDisplayOptions;
  openLeg?: Leg;
  onPress: (leg: Leg, row: View | null) => Promise<void>;
  children: ReactNode;
}

export const FlightList = ({ legs, prices, openLeg, onPress, children }: Props) => {
  const market = useConfig();
  const handlePress = useStableCallback(onPress);
  const renderedLegs = useProgressiveLegs(legs);
  // The switch for the prices is above the list, so only the first cards have to change at once.
  const deferredPrices = useDeferredValue(prices);
  return renderedLegs.map((leg, index) => (
    <PricesContext
      key={getLegKey(leg)}
      value={index < INITIAL_CARD_COUNT ? prices : deferredPrices}
    >
      <FlightCard leg={leg} market={market} isOpen={leg === openLeg} onPress={handlePress}>
        {leg === openLeg && children}
      </FlightCard>
    </PricesContext>
  ));
};

interface NoFlightsProps {
  isFiltered: boolean;
  /** The outbound flight lands after the last return flight of that day has left. */
  landsTooLate: boolean;
  onChangeSearch: () => unknown;
  onClearFilters: () => unknown;
}

export const NoFlights = (props: NoFlightsProps) => {
  const { isFiltered, landsTooLate, onChangeSearch, onClearFilters } = props;
  const t = useTranslations();
  const reason = landsTooLate ? 'AFTER_LANDING_' : '';
  const textKeys = isFiltered
    ? ([
        'NATIVE_BOOKING_FLIGHT_RESULT_NO_RESULTS',
        'NATIVE_BOOKING_FLIGHT_RESULT_NO_RESULTS_SUBTITLE',
        'NATIVE_BOOKING_FILTER_CLEAR_CTA',
      ] as const)
    : ([
        `NATIVE_BOOKING_NO_RESULTS_${reason}TITLE`,
        `NATIVE_BOOKING_NO_RESULTS_${reason}SUBTITLE`,
        'NATIVE_BOOKING_NO_RESULTS_CTA_GENERAL',
      ] as const);
  const [title, text, button] = textKeys;
  return (
    <PageMessage icon="INFO_FILL" title={t(title)} text={t(text)}>
      <ButtonGeneral
        size="big"
        type="outline"
        color="QV_LIGHT_BLUE"
        onPress={isFiltered ? onClearFilters : onChangeSearch}
      >
        {t(button)}
      </ButtonGeneral>
    </PageMessage>
  );
};

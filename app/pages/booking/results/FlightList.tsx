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

/** More than a screen shows at once. */
const INITIAL_CARD_COUNT = 6;
const NO_LEGS: readonly Leg[] = [];

/** Of a changed list the first cards and those that stand already; the others follow while nobody waits for them. */
const useProgressiveLegs = (legs: readonly Leg[]): readonly Leg[] => {
  const drawn = useDeferredValue(legs, NO_LEGS);
  return useMemo(() => {
    if (drawn === legs) return legs;
    // The same flights may have been asked for anew.
    const standing = new Set(drawn.map(getLegKey));
    return legs.filter((leg, index) => index < INITIAL_CARD_COUNT || standing.has(getLegKey(leg)));
  }, [legs, drawn]);
};

interface Props {
  legs: readonly Leg[];
  prices: PriceDisplayOptions;
  openLeg?: Leg;
  onPress: (leg: Leg, row: View | null) => Promise<void>;
  /** The fares of the open flight. */
  children: ReactNode;
}

/** The flights of a leg, in the order of the list. */
export const FlightList = ({ legs, prices, openLeg, onPress, children }: Props) => {
  const market = useConfig();
  const press = useStableCallback(onPress);
  const shown = useProgressiveLegs(legs);
  // What changes the prices stands above the list: only those of the first cards are seen to follow.
  const pricesBelow = useDeferredValue(prices);
  return shown.map((leg, index) => (
    <PricesContext key={getLegKey(leg)} value={index < INITIAL_CARD_COUNT ? prices : pricesBelow}>
      <FlightCard leg={leg} market={market} isOpen={leg === openLeg} onPress={press}>
        {leg === openLeg && children}
      </FlightCard>
    </PricesContext>
  ));
};

interface NoFlightsProps {
  /** Filters hide the flights that there are. */
  isFiltered: boolean;
  /** The way out lands after the last flight of that day has left. */
  landsTooLate: boolean;
  onChangeSearch: () => unknown;
  onClearFilters: () => unknown;
}

/** Says what to do where there is no flight to choose. */
export const NoFlights = (props: NoFlightsProps) => {
  const { isFiltered, landsTooLate, onChangeSearch, onClearFilters } = props;
  const t = useTranslations();
  const reason = landsTooLate ? 'AFTER_LANDING_' : '';
  const words = isFiltered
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
  const [title, text, button] = words;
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

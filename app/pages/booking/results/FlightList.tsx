import { type ReactNode, type RefObject, useDeferredValue } from 'react';
import type { View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useStableCallback } from '#/components/form/useStableCallback';
import { PageMessage } from '#/components/page/PageMessage';
import { useTexts } from '#/components/text';
import type { FareFamily } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';
import { useConfig } from '#/store/storeHooks';

import { type Buyer, getLegKey } from './fares';
import { FlightCard } from './FlightCard';

/** More than a screen shows at once. */
const FIRST_CARDS = 8;
const NO_LEGS: readonly Leg[] = [];

interface Props {
  legs: readonly Leg[];
  buyer: Buyer;
  withFee: boolean;
  family?: FareFamily;
  openLeg?: Leg;
  openRef: RefObject<View | null>;
  onPress: (leg: Leg) => void;
  /** The fares of the open flight. */
  children: ReactNode;
}

/** The flights of a leg. The first ones stand at once, the others follow while nobody waits for them. */
export const FlightList = ({ legs, openLeg, openRef, onPress, children, ...price }: Props) => {
  const market = useConfig();
  const press = useStableCallback(onPress);
  const drawn = useDeferredValue(legs, NO_LEGS);
  const shown = drawn === legs ? legs : legs.slice(0, FIRST_CARDS);
  return shown.map((leg) => (
    <FlightCard
      key={getLegKey(leg)}
      {...price}
      leg={leg}
      market={market}
      openRef={leg === openLeg ? openRef : undefined}
      onPress={press}
    >
      {leg === openLeg && children}
    </FlightCard>
  ));
};

interface NoFlightsProps {
  /** Filters hide the flights that there are. */
  isFiltered: boolean;
  onChangeSearch: () => unknown;
  onClearFilters: () => unknown;
}

/** Says what to do where there is no flight to choose. */
export const NoFlights = ({ isFiltered, onChangeSearch, onClearFilters }: NoFlightsProps) => {
  const t = useTexts();
  const words = isFiltered
    ? ([
        'NATIVE_BOOKING_FLIGHT_RESULT_NO_RESULTS',
        'NATIVE_BOOKING_FLIGHT_RESULT_NO_RESULTS_SUBTITLE',
        'NATIVE_BOOKING_FILTER_CLEAR_CTA',
      ] as const)
    : ([
        'NATIVE_BOOKING_NO_RESULTS_TITLE',
        'NATIVE_BOOKING_NO_RESULTS_SUBTITLE',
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

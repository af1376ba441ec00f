import { useState } from 'react';
import { useSelector } from 'react-redux';

import { CheckRow } from '#/components/extras/CheckRow';
import { Card } from '#/components/layout/card';
import { useBookingCart } from '#/components/step';
import { useTexts } from '#/components/text';
import { sumAmounts } from '#/models/base/money';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import { getBookingLegCodes } from '#/store/bookingSelectors';

import { ExtraModal } from '../ExtraModal';
import { getRoute, LegTitle } from '../LegTitle';
import { CardTotal } from './CardTotal';
import { type ChoiceProps, choiceScreen } from './choiceScreen';
import { PeopleRows } from './PeopleRows';
import { useTicks } from './useTicks';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_INDIVIDUAL_LEGS_ANCILLARY_MODAL: { ancillaryItem: AncillaryOfferUIModel };
  }
}

/** The bridge pass has prices of its own for each leg, and no tax. */
const priceOnLeg = (product: AncillaryUIModel, legCode: string): number => {
  const { total = 0 } = product.currency ?? {};
  if (product.type !== zivAncillaryType) return total ?? 0;
  const ofLeg = product.currencyPerLegArray?.find((price) => price.legCode === legCode);
  return ofLeg?.currency?.base ?? total ?? 0;
};

/** Who gets an extra on which leg. */
const IndividualLegsAncillaryModal = ({ ancillaryItem, cart, product }: ChoiceProps) => {
  const { cms } = ancillaryItem;
  const t = useTexts();
  const { save } = useBookingCart();
  const legCodes = useSelector(getBookingLegCodes) ?? [];
  const byLeg = legCodes.map((legCode) => ({
    legCode,
    people: (cart.getNonInfantTravelersCollection() ?? []).map((traveler) => ({
      key: `${traveler.indexId}/${legCode}`,
      traveler,
      price: priceOnLeg(product, legCode),
    })),
  }));
  const everybody = byLeg.flatMap(({ people }) => people);
  const keys = everybody.map(({ key }) => key);
  const held = byLeg.flatMap(({ legCode, people }) =>
    people.filter(({ traveler }) => traveler.hasAncillaryForLeg(product, legCode)),
  );
  const ticks = useTicks(held.map(({ key }) => key));
  const currencyCode = cart.getCurrencyCode();
  const getTotal = (people: typeof everybody) =>
    sumAmounts(people.filter(({ key }) => ticks.has(key)).map(({ price }) => price));
  const hasLegs = legCodes.length > 1;
  // Everybody gets it on all legs, until that is taken back.
  const [isForAll, setForAll] = useState(hasLegs && held.length > 0 && held.length === keys.length);

  const changeAll = () => {
    ticks.setAll(keys, !isForAll);
    setForAll(!isForAll);
  };
  const saveChoice = async () => {
    const idsOnLegs = (isTicked: boolean) =>
      Object.fromEntries(
        byLeg.map(({ legCode, people }) => [
          legCode,
          people
            .filter(({ key }) => ticks.has(key) === isTicked)
            .map(({ traveler }) => traveler.indexId ?? 0),
        ]),
      );
    const changed = cart.setLegTravelerAncillaryToMultipleTravelers(
      idsOnLegs(true),
      idsOnLegs(false),
      product,
    );
    return (await save(changed)) !== undefined;
  };

  const pages = byLeg.map(({ legCode, people }, leg) => (
    <Card key={legCode} padding={16}>
      <LegTitle cart={cart} index={leg} />
      {leg === 0 && hasLegs && (
        <CheckRow
          name={t('NATIVE_BOOKING_ANCILLARY_ALL_ON_ALL_FLIGHTS')}
          isChecked={isForAll}
          onPress={changeAll}
        />
      )}
      <PeopleRows people={people} ticks={ticks} isLocked={isForAll} />
      <CardTotal total={getTotal(people)} currencyCode={currencyCode} />
    </Card>
  ));
  return (
    <ExtraModal
      extra={cms}
      title={cms?.headline}
      text={cms?.subtitle}
      pages={isForAll ? pages.slice(0, 1) : pages}
      routes={legCodes.map((_, leg) => getRoute(cart, leg))}
      total={getTotal(everybody)}
      currencyCode={currencyCode}
      onSave={saveChoice}
    />
  );
};

export default choiceScreen(IndividualLegsAncillaryModal);

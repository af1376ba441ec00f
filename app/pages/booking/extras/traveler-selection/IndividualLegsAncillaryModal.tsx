import { useState } from 'react';
import { useSelector } from 'react-redux';

import { CheckboxRow } from '#/components/extras/CheckboxRow';
import Card from '#/components/layout/card/Card';
import { useBookingCart } from '#/components/step';
import { useTranslations } from '#/components/text';
import { sumAmounts } from '#/models/base/money';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import { getBookingLegCodes } from '#/store/bookingSelectors';

import { ExtraModal } from '../ExtraModal';
import { getRoute, LegPageTitle } from '../LegPageTitle';
import { CardTotal } from './CardTotal';
import { type ExtraSelectionProps, createExtraSelectionScreen } from './createExtraSelectionScreen';
import { TravelerCheckboxes } from './TravelerCheckboxes';
import { useCheckedKeys } from './useCheckedKeys';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_INDIVIDUAL_LEGS_ANCILLARY_MODAL: { ancillaryItem: AncillaryOfferUIModel };
  }
}

/** The bridge pass has prices of its own for each leg, and no tax. */
const getLegPrice = (product: AncillaryUIModel, legCode: string): number => {
  const { total = 0 } = product.currency ?? {};
  if (product.type !== zivAncillaryType) return total ?? 0;
  const ofLeg = product.currencyPerLegArray?.find((price) => price.legCode === legCode);
  return ofLeg?.currency?.base ?? total ?? 0;
};

/** Who gets an extra on which leg. */
const IndividualLegsAncillaryModal = ({ ancillaryItem, cart, product }: ExtraSelectionProps) => {
  const { cms } = ancillaryItem;
  const t = useTranslations();
  const { save } = useBookingCart();
  const legCodes = useSelector(getBookingLegCodes) ?? [];
  const byLeg = legCodes.map((legCode) => ({
    legCode,
    people: (cart.getNonInfantTravelersCollection() ?? []).map((traveler) => ({
      key: `${traveler.indexId}/${legCode}`,
      traveler,
      price: getLegPrice(product, legCode),
    })),
  }));
  const everybody = byLeg.flatMap(({ people }) => people);
  const keys = everybody.map(({ key }) => key);
  const held = byLeg.flatMap(({ legCode, people }) =>
    people.filter(({ traveler }) => traveler.hasAncillaryForLeg(product, legCode)),
  );
  const checkedKeys = useCheckedKeys(held.map(({ key }) => key));
  const currencyCode = cart.getCurrencyCode();
  const getTotal = (people: typeof everybody) =>
    sumAmounts(people.filter(({ key }) => checkedKeys.has(key)).map(({ price }) => price));
  const hasLegs = legCodes.length > 1;
  // Everybody gets it on all legs, until that is taken back.
  const [isForAll, setForAll] = useState(hasLegs && held.length > 0 && held.length === keys.length);

  const changeAll = () => {
    checkedKeys.setAll(keys, !isForAll);
    setForAll(!isForAll);
  };
  const saveChoice = async () => {
    const idsOnLegs = (isTicked: boolean) =>
      Object.fromEntries(
        byLeg.map(({ legCode, people }) => [
          legCode,
          people
            .filter(({ key }) => checkedKeys.has(key) === isTicked)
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
      <LegPageTitle cart={cart} index={leg} />
      {leg === 0 && hasLegs && (
        <CheckboxRow
          name={t('NATIVE_BOOKING_ANCILLARY_ALL_ON_ALL_FLIGHTS')}
          isChecked={isForAll}
          onPress={changeAll}
        />
      )}
      <TravelerCheckboxes people={people} checkedKeys={checkedKeys} isLocked={isForAll} />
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

export default createExtraSelectionScreen(IndividualLegsAncillaryModal);

import { useState } from 'react';
import { useSelector } from 'react-redux';

import { CheckboxRow } from '#/components/extras/CheckboxRow';
import Card from '#/components/layout/card/Card';
import { useBookingCart } from '#/components/step';
import { useTranslations } from '#/components/text';
import { sumAmounts } from '#/models/base/money';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { formatLegRoute } from '#/models/booking/bridgePasses';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import { getBookingLegCodes } from '#/store/booking/bookingSelectors';

import { ExtraModal } from '../ExtraModal';
import { LegPageTitle } from '../LegPageTitle';
import { CardTotal } from './CardTotal';
import { type ExtraSelectionProps, createExtraSelectionScreen } from './createExtraSelectionScreen';
import { TravelerCheckboxes } from './TravelerCheckboxes';
import { useCheckedKeys } from './useCheckedKeys';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_INDIVIDUAL_LEGS_ANCILLARY_MODAL: { ancillaryItem: AncillaryOfferUIModel };
  }
}

/** The bridge pass has its own price for each leg, without tax. */
const getLegPrice = (product: AncillaryUIModel, legCode: string): number => {
  const { total = 0 } = product.currency ?? {};
  if (product.type !== zivAncillaryType) return total ?? 0;
  const legPrice = product.currencyPerLegArray?.find((price) => price.legCode === legCode);
  return legPrice?.currency?.base ?? total ?? 0;
};

const IndividualLegsAncillaryModal = ({ ancillaryItem, cart, product }: ExtraSelectionProps) => {
  const { cms } = ancillaryItem;
  const t = useTranslations();
  const { save } = useBookingCart();
  const legCodes = useSelector(getBookingLegCodes) ?? [];
  const byLeg = legCodes.map((legCode) => ({
    legCode,
    eligibleTravelers: (cart.getNonInfantTravelersCollection() ?? []).map((traveler) => ({
      key: `${traveler.indexId}/${legCode}`,
      traveler,
      price: getLegPrice(product, legCode),
    })),
  }));
  const allOptions = byLeg.flatMap(({ eligibleTravelers }) => eligibleTravelers);
  const keys = allOptions.map(({ key }) => key);
  const optionsInCart = byLeg.flatMap(({ legCode, eligibleTravelers }) =>
    eligibleTravelers.filter(({ traveler }) => traveler.hasAncillaryForLeg(product, legCode)),
  );
  const checkedKeys = useCheckedKeys(optionsInCart.map(({ key }) => key));
  const currencyCode = cart.getCurrencyCode();
  const getTotal = (eligibleTravelers: typeof allOptions) =>
    sumAmounts(
      eligibleTravelers.filter(({ key }) => checkedKeys.has(key)).map(({ price }) => price),
    );
  const hasLegs = legCodes.length > 1;
  const [isForAll, setIsForAll] = useState(
    hasLegs && optionsInCart.length > 0 && optionsInCart.length === keys.length,
  );

  const toggleAll = () => {
    checkedKeys.setAll(keys, !isForAll);
    setIsForAll(!isForAll);
  };
  const saveChoice = async () => {
    const getIdsByLeg = (isChecked: boolean) =>
      Object.fromEntries(
        byLeg.map(({ legCode, eligibleTravelers }) => [
          legCode,
          eligibleTravelers
            .filter(({ key }) => checkedKeys.has(key) === isChecked)
            .map(({ traveler }) => traveler.indexId ?? 0),
        ]),
      );
    const changed = cart.setLegTravelerAncillaryToMultipleTravelers(
      getIdsByLeg(true),
      getIdsByLeg(false),
      product,
    );
    return (await save(changed)) !== undefined;
  };

  const pages = byLeg.map(({ legCode, eligibleTravelers }, leg) => (
    <Card key={legCode} padding={16}>
      <LegPageTitle cart={cart} index={leg} />
      {leg === 0 && hasLegs && (
        <CheckboxRow
          name={t('NATIVE_BOOKING_ANCILLARY_ALL_ON_ALL_FLIGHTS')}
          isChecked={isForAll}
          onPress={toggleAll}
        />
      )}
      <TravelerCheckboxes
        travelers={eligibleTravelers}
        checkedKeys={checkedKeys}
        isLocked={isForAll}
      />
      <CardTotal total={getTotal(eligibleTravelers)} currencyCode={currencyCode} />
    </Card>
  ));
  return (
    <ExtraModal
      extra={cms}
      title={cms?.headline}
      text={cms?.subtitle}
      pages={isForAll ? pages.slice(0, 1) : pages}
      routes={legCodes.map((_, leg) => formatLegRoute(cart, leg))}
      total={getTotal(allOptions)}
      currencyCode={currencyCode}
      onSave={saveChoice}
    />
  );
};

export default createExtraSelectionScreen(IndividualLegsAncillaryModal);

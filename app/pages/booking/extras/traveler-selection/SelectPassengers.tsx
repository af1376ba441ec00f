import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import Card from '#/components/layout/card/Card';
import { useBookingCart } from '#/components/step';
import { sumAmounts } from '#/models/base/money';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import { getTravelerPrice } from '#/models/booking/ancillaryPrices';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { AppDispatch } from '#/store/asyncActions';
import { setEnableInsuranceAncillarySelect } from '#/store/booking/bookingFlowActions';
import { getBookingLegCodes } from '#/store/booking/bookingSelectors';

import { ExtraModal } from '../ExtraModal';
import { CardTotal } from './CardTotal';
import { type ExtraSelectionProps, createExtraSelectionScreen } from './createExtraSelectionScreen';
import { TravelerCheckboxes } from './TravelerCheckboxes';
import { useExtraTracking } from './useExtraTracking';
import { useCheckedKeys } from './useCheckedKeys';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_SELECT_PASSENGERS: { ancillaryItem: AncillaryOfferUIModel };
  }
}

const SelectPassengers = ({ ancillaryItem, cart, product }: ExtraSelectionProps) => {
  const dispatch = useDispatch<AppDispatch>();
  const { cms, appliesToIndividualLegs } = ancillaryItem;
  const { save } = useBookingCart();
  const legCode = useSelector(getBookingLegCodes)?.[0] ?? null;
  const { trackChange } = useExtraTracking(ancillaryItem);
  const isInsurance = product.type === ancillaryTypes.SVI;
  const travelers =
    (isInsurance
      ? cart.getNonInfantAndNonOlderAdultsTravelersCollection()
      : cart.getNonInfantTravelersCollection()) ?? [];
  const eligibleTravelers = travelers.map((traveler) => ({
    key: String(traveler.indexId),
    traveler,
    price: getTravelerPrice(product, traveler),
  }));
  const inCart = eligibleTravelers.filter(({ traveler }) => traveler.hasAncillary(product));
  const checkedKeys = useCheckedKeys(inCart.map(({ key }) => key));
  const selected = eligibleTravelers.filter(({ key }) => checkedKeys.has(key));

  const saveChoice = async () => {
    trackChange(
      travelers,
      eligibleTravelers.map((traveler) => inCart.includes(traveler)),
      eligibleTravelers.map((traveler) => selected.includes(traveler)),
    );
    const getIds = (selection: typeof eligibleTravelers) =>
      selection.map(({ traveler }) => traveler.indexId ?? 0);
    const saved = await save(
      cart.setTravelerAncillaryToMultipleTravelers(
        getIds(selected),
        getIds(eligibleTravelers.filter((traveler) => !selected.includes(traveler))),
        product,
        1,
        appliesToIndividualLegs ? legCode : null,
      ),
    );
    if (saved && isInsurance) dispatch(setEnableInsuranceAncillarySelect(true));
    return saved !== undefined;
  };

  return (
    <ExtraModal
      // The top bar already names the insurance, so the page has no header.
      {...(!isInsurance && { extra: cms, title: cms?.headline, text: cms?.subtitle })}
      pages={[
        <Card key="travelers" padding={16}>
          <TravelerCheckboxes travelers={eligibleTravelers} checkedKeys={checkedKeys} />
          <View aria-live="polite">
            <CardTotal
              total={sumAmounts(selected.map(({ price }) => price))}
              currencyCode={cart.getCurrencyCode()}
            />
          </View>
        </Card>,
      ]}
      onSave={saveChoice}
    />
  );
};

export default createExtraSelectionScreen(SelectPassengers);

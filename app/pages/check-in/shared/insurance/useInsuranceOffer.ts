import { shallowEqual, useSelector } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isGroupInsurable } from '#/models/rules/insurable';
import { retrieveAncillariesChubb } from '#/store/api/cartActions';
import type { RootState } from '#/store/asyncActions';
import { getTripResidences, resetAncillaryChubb } from '#/store/cart/insuranceActions';
import { getStorefront } from '#/store/sessionSelectors';

import {
  findInsurance,
  type InsuranceOffer,
  type InsurerPrices,
  getTravelersForGroupInsurance,
} from './travelInsurance';

interface Options {
  cart: CartPNR;
  offers: AncillaryOfferCollectionUIModel;
  isManageBooking: boolean;
  pnrCode: string;
}

/**
 * Returns the insurance for all travelers of the cart, if the insurer may sell it. If the request
 * fails, the flow continues without it.
 */
export const useInsuranceOffer = ({
  cart,
  offers,
  isManageBooking,
  pnrCode,
}: Options): InsuranceOffer | undefined => {
  const storefront = useSelector(getStorefront);
  const residences = useSelector(
    (state: RootState) => getTripResidences(state, pnrCode),
    shallowEqual,
  );
  const residenceState = residences[0]?.selectedUSAState;
  const stateCode = residenceState ? residenceState.value : cart.travelerInfo.first()?.stateCode;
  const product = findInsurance(offers);
  const isEligible =
    product !== undefined &&
    isGroupInsurable(residences) &&
    getTravelersForGroupInsurance(cart).length > 0;

  const { data } = useLoad<readonly InsurerPrices[]>(
    `${cart.id}/${stateCode}/${isEligible}`,
    async (dispatch) => {
      if (!isEligible) {
        dispatch(resetAncillaryChubb());
        return [];
      }
      const pos = isManageBooking ? 'MYB-MOBILE' : 'CHECKIN-MOBILE';
      const response = await dispatch(
        retrieveAncillariesChubb(storefront, pos, cart.id ?? '', stateCode),
      );
      return Array.isArray(response) ? (response as InsurerPrices[]) : [];
    },
  );
  const offer = data?.find(({ type }) => type === ancillaryTypes.SVI);
  return product && offer && { product, offer, stateCode };
};

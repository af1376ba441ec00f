import { shallowEqual, useSelector } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isPartyInsurable } from '#/models/rules/insurable';
import { retrieveAncillariesChubb } from '#/store/api/cartActions';
import type { RootState } from '#/store/asyncActions';
import { getTripResidences, resetAncillaryChubb } from '#/store/insuranceActions';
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

/** What insures all travellers of the cart, where the insurer may sell it. Without an answer nobody is held up. */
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
  const home = residences[0]?.selectedUSAState;
  const stateCode = home ? home.value : undefined;
  const product = findInsurance(offers);
  const isAsked =
    product !== undefined &&
    isPartyInsurable(residences) &&
    getTravelersForGroupInsurance(cart).length > 0;

  const { data } = useLoad<readonly InsurerPrices[]>(
    `${cart.id}/${stateCode}/${isAsked}`,
    async (dispatch) => {
      if (!isAsked) {
        dispatch(resetAncillaryChubb());
        return [];
      }
      const pos = isManageBooking ? 'MYB-MOBILE' : 'CHECKIN-MOBILE';
      const answer = await dispatch(
        retrieveAncillariesChubb(storefront, pos, cart.id ?? '', stateCode),
      );
      return Array.isArray(answer) ? (answer as InsurerPrices[]) : [];
    },
  );
  const offer = data?.find(({ type }) => type === ancillaryTypes.SVI);
  return product && offer && { product, offer, stateCode };
};

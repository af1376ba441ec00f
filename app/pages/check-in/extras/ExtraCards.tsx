import { useDispatch } from 'react-redux';

import type { StepTrip } from '#/components/step';
import { isManageBooking } from '#/config/flowTypes';
import type { Flow } from '#/flows/engine/Flow';
import type {
  AncillaryOfferCollectionUIModel,
  AncillaryOfferUIModel,
} from '#/models/cart/ancillaryOffers';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getProductCost } from '#/models/cart/purchases';
import type { AppDispatch } from '#/store/asyncActions';
import { useAncillary } from '#/store/storeHooks';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { BridgePassLink } from './BridgePassLink';
import { ExtraCard } from './ExtraCard';
import {
  type EligibleTraveler,
  listExtras,
  listEligibleTravelers,
  setExtra,
} from './extraSelection';
import { findCoverOffer, applyCoversToCart } from '../shared/insurance/covers';
import { InsuranceCard } from './InsuranceCard';
import { PaidInsuranceCard } from './PaidInsuranceCard';
import { useInsuredTravelers } from '../shared/insurance/useInsuredTravelers';
import { PRI } from './priority/prioritySegments';
import { Priority } from './priority/Priority';

interface Props {
  trip: StepTrip;
  offers: AncillaryOfferCollectionUIModel;
  flow: Flow;
  selectedType?: string;
  onSave: (cart: CartPNR) => Promise<CartPNR | undefined>;
}

export const ExtraCards = ({ trip, offers, flow, selectedType, onSave }: Props) => {
  const { cart, pnr, leg } = trip;
  const { legCode } = leg;
  const dispatch = useDispatch<AppDispatch>();
  const { ancillaryDescriptions } = useAncillary();
  const { insured, isDomestic } = useInsuredTravelers(trip, offers);
  const hasPass = cart.checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCodeForAllTravelers(
    zivAncillaryType,
    legCode,
  );
  const firstTypes = [hasPass ? zivAncillaryType : undefined, selectedType];

  const change = (
    offer: AncillaryOfferUIModel,
    travelers: readonly EligibleTraveler[],
    shouldAdd: boolean,
  ) => onSave(setExtra(cart, offer, { travelers, legCode, shouldAdd }));

  const changeAll = async (
    offer: AncillaryOfferUIModel,
    travelers: readonly EligibleTraveler[],
    shouldAdd: boolean,
  ) => {
    if (!(await change(offer, travelers, shouldAdd))) return;
    const { trackEventAddAncillaryItem, trackEventRemoveAncillaryItem } = TrackingActions;
    const trackEvent = shouldAdd ? trackEventAddAncillaryItem : trackEventRemoveAncillaryItem;
    travelers.forEach(() => dispatch(trackEvent(offer.ancillary)));
  };

  return (
    <>
      {insured.length > 0 ? (
        <InsuranceCard
          product={findCoverOffer(offers, 'QVS')?.ancillary}
          travelers={insured}
          isDomestic={isDomestic}
          isManageBooking={isManageBooking(flow)}
          onSave={(travelers) => onSave(applyCoversToCart(cart, offers, travelers))}
        />
      ) : (
        <PaidInsuranceCard cart={cart} />
      )}
      {listExtras(offers, ancillaryDescriptions, firstTypes).map((offer) => {
        const { type } = offer.ancillary;
        if (type === PRI) {
          return (
            <Priority key={PRI} {...{ cart, pnr, leg, flow, onSave }} product={offer.ancillary} />
          );
        }
        const travelers = listEligibleTravelers(cart, offer, legCode);
        return (
          <ExtraCard
            key={type}
            {...{ offer, legCode, travelers }}
            total={getProductCost(cart.getTravelerArray(), type ?? '')}
            onChangeAll={(shouldAdd) => changeAll(offer, travelers, shouldAdd)}
            onChangeOne={(holder) => change(offer, [holder], !holder.isSelected)}
          >
            {type === zivAncillaryType && (
              <BridgePassLink {...{ cart, legCode }} pnrCode={pnr.pnrCode} />
            )}
          </ExtraCard>
        );
      })}
    </>
  );
};

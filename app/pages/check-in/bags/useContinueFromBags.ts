import { useState } from 'react';
import { useDispatch } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';
import { Navigation } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';

import { trackIdenticalBags } from './bagTracking';
import { useInsuranceOffer } from '../shared/insurance/useInsuranceOffer';
import { useFinishStep } from '../shared/useFinishStep';

export const useContinueFromBags = (
  step: StepControl,
  trip: StepTrip,
  offers: AncillaryOfferCollectionUIModel,
) => {
  const { cart, leg, pnr } = trip;
  const dispatch = useDispatch<AppDispatch>();
  const { isManageBooking } = step;
  const insuranceOffer = useInsuranceOffer({ cart, offers, isManageBooking, pnrCode: pnr.pnrCode });
  const { finish, notices } = useFinishStep(step, trip);
  // Undefined at first, because the cart may contain unsaved changes from an earlier step.
  const [saved, setSaved] = useState<CartPNR>();

  const saveAndContinue = async () => {
    const savedCart = cart === saved ? cart : await step.save(cart);
    if (!savedCart) return undefined;
    setSaved(savedCart);
    trackIdenticalBags(dispatch, savedCart, leg.legCode);
    if (!insuranceOffer) return finish(savedCart);
    const { componentId, pageName: _, ...passProps } = step.props;
    if (Navigation.getTopScreenId() !== componentId) return undefined;
    return NavigationService.push(componentId, {
      screen: ScreenNames.INTERNATIONAL_INSURANCE,
      passProps: { ...passProps, insuranceOffer },
    });
  };
  return { saveAndContinue, notices };
};

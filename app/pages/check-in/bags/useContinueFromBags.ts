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

/** The way on from the bags: they are saved, and who can be insured is asked on the next page. */
export const useContinueFromBags = (
  step: StepControl,
  trip: StepTrip,
  offers: AncillaryOfferCollectionUIModel,
) => {
  const { cart, leg, pnr } = trip;
  const dispatch = useDispatch<AppDispatch>();
  const { isManageBooking } = step;
  const insurer = useInsuranceOffer({ cart, offers, isManageBooking, pnrCode: pnr.pnrCode });
  const { finish, notices } = useFinishStep(step, trip);
  // What an earlier step has left is not known to be saved.
  const [saved, setSaved] = useState<CartPNR>();

  const saveAndContinue = async () => {
    const answer = cart === saved ? cart : await step.save(cart);
    if (!answer) return undefined;
    setSaved(answer);
    trackIdenticalBags(dispatch, answer, leg.legCode);
    if (!insurer) return finish(answer);
    const { componentId, pageName: _, ...passProps } = step.props;
    if (Navigation.getTopScreenId() !== componentId) return undefined;
    return NavigationService.push(componentId, {
      screen: ScreenNames.INTERNATIONAL_INSURANCE,
      passProps: { ...passProps, insurer },
    });
  };
  return { saveAndContinue, notices };
};

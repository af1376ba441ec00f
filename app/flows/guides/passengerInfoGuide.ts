import { PageFlowValidationGuideType } from '../engine/Page';
import { getCartByPNRCodeAndLegCode } from '../legSelectors';
import { createLegGuide } from './legGuide';

const { CONFIRM, SKIP } = PageFlowValidationGuideType;

export const passengerInfoIfMissing = createLegGuide(({ state, pnrCode, legCode }) => {
  const cart = getCartByPNRCodeAndLegCode(state, pnrCode, legCode);
  if (!cart) throw new Error('The reservation has no cart for the leg');
  return cart.isMissingTravelerInfo ? CONFIRM : SKIP;
});

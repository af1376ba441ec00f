import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { type GuideResult, PageFlowValidationGuideType, type PageGuide } from '../engine/Page';
import ruleRequirePNRCodeAndLegCode, { type LegGuideInput } from './ruleRequirePNRCodeAndLegCode';

type Decision = (
  input: LegGuideInput & LegGuideInput['passProps'],
) => GuideResult | Promise<GuideResult>;

export const createLegGuide =
  (decide: Decision): PageGuide =>
  (input) => {
    ruleRequirePNRCodeAndLegCode(input);
    return decide({ ...input.passProps, ...input });
  };

export const alwaysShow = createLegGuide(() => PageFlowValidationGuideType.CONFIRM);

export const getReservation = (state: RootState, pnrCode: string): PNRUIModel => {
  const reservation = getPNRUIModelByPNRCode(state, pnrCode);
  if (!reservation) throw new Error('The store does not hold the reservation of the flow');
  return reservation;
};

import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

import { type GuideResult, PageFlowValidationGuideType, type PageGuide } from '../engine/Page';
import ruleRequirePNRCodeAndLegCode, { type LegGuideInput } from './ruleRequirePNRCodeAndLegCode';

type Decision = (
  input: LegGuideInput & LegGuideInput['passProps'],
) => GuideResult | Promise<GuideResult>;

/** A guide for a page that makes no sense without a reservation and a leg. */
export const createLegGuide =
  (decide: Decision): PageGuide =>
  (input) =>
    ruleRequirePNRCodeAndLegCode(input) && decide({ ...input.passProps, ...input });

/** Shows the page of every leg. */
export const alwaysShow = createLegGuide(() => PageFlowValidationGuideType.CONFIRM);

/** The reservation of the flow. Without it the flow cannot go on. */
export const getReservation = (state: RootState, pnrCode: string): PNRUIModel => {
  const reservation = getPNRUIModelByPNRCode(state, pnrCode);
  if (!reservation) throw new Error('The store does not hold the reservation of the flow');
  return reservation;
};

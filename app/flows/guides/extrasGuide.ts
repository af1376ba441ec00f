import { haveAllUsersCheckedInByLegCode } from '#/models/trips/travelerCheckin';

import { PageFlowValidationGuideType } from '../engine/Page';
import { forLeg, getReservation } from './forLeg';

const { CONFIRM, SKIP } = PageFlowValidationGuideType;

/** Offers extras while somebody of the leg has yet to check in. */
export const extrasGuide = forLeg(({ state, pnrCode, legCode }) =>
  haveAllUsersCheckedInByLegCode(getReservation(state, pnrCode), legCode) ? SKIP : CONFIRM,
);

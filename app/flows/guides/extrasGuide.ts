import { haveAllUsersCheckedInByLegCode } from '#/models/trips/travelerCheckin';

import { PageFlowValidationGuideType } from '../engine/Page';
import { createLegGuide, getReservation } from './legGuide';

const { CONFIRM, SKIP } = PageFlowValidationGuideType;

/** Offers extras unless all travelers of the leg are checked in. */
export const extrasGuide = createLegGuide(({ state, pnrCode, legCode }) =>
  haveAllUsersCheckedInByLegCode(getReservation(state, pnrCode), legCode) ? SKIP : CONFIRM,
);

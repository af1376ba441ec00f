import { haveAllUsersCheckedInByLegCode } from '#/models/trips/travelerCheckin';

import { PageFlowValidationGuideType } from '../engine/Page';
import { createLegGuide, getReservation } from './legGuide';

const { CONFIRM, SKIP } = PageFlowValidationGuideType;

export const extrasGuide = createLegGuide(({ state, pnrCode, legCode }) =>
  haveAllUsersCheckedInByLegCode(getReservation(state, pnrCode), legCode) ? SKIP : CONFIRM,
);

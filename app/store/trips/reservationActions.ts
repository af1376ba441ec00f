import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { PNRActionTypes } from '#/reducers/actionTypes';

export const setPNR = (pnr: PNRUIModel) => ({ type: PNRActionTypes.SET_PNR, pnr }) as const;

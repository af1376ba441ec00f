import { now } from '#/platform/clock';

import { PnrDataActionTypes } from './actionTypes';

const getCode = (rawAnswer: unknown) =>
  (rawAnswer as { _collection?: { pnr?: string }[] } | undefined)?._collection?.[0]?.pnr;

const createEntry = (rawAnswer: unknown, isCheckIn: boolean) => {
  const time = now().getTime();
  return {
    pnr: rawAnswer,
    createdAt: time,
    updatedAt: time,
    pnrCode: getCode(rawAnswer),
    isCheckIn,
  };
};

/** Keeps the raw answer of a manage-booking look-up. */
export const addMybPnrData = (rawAnswer: unknown) =>
  ({ type: PnrDataActionTypes.ADD_MYB, payload: createEntry(rawAnswer, false) }) as const;

/** Keeps the raw answer of a check-in look-up. */
export const addChkPnrData = (rawAnswer: unknown) =>
  ({ type: PnrDataActionTypes.ADD_CHK, payload: createEntry(rawAnswer, true) }) as const;

export const deleteAllPnrData = () => ({ type: PnrDataActionTypes.CLEAR }) as const;

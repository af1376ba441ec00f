import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

type TripAction = ActionWith<{ pnrCode: string }>;

export const QUEUE_UNSUBSCRIPTIONS = 'QUEUE_UNSUBSCRIPTIONS';

/** Codes of removed trips whose notifications the server has not ended yet. */
export default createReducer<readonly string[]>()([], {
  [QUEUE_UNSUBSCRIPTIONS]: (codes, { pnrCodes }: ActionWith<{ pnrCodes: readonly string[] }>) => [
    ...new Set([...codes, ...pnrCodes]),
  ],
  [ActionTypes.REMOVE_TRIP_CENTRAL_PNR.SUCCESS]: (
    codes,
    { pnrCode, result }: TripAction & { result?: { hasError?: string } },
  ) => (result?.hasError ? codes : codes.filter((code) => code !== pnrCode)),
  // The user has subscribed to the trip again.
  [ActionTypes.ADD_TRIP_CENTRAL_PNR.START]: (codes, { pnrCode }: TripAction) =>
    codes.filter((code) => code !== pnrCode),
});

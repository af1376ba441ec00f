import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

type TripAction = ActionWith<{ pnrCode: string }>;

/** Trips have left this device, with the news of them. */
export const NEWS_ARE_OVER = 'NEWS_ARE_OVER';

/** The trips of which this device is to hear nothing more, until the airline knows that. */
export default createReducer<readonly string[]>()([], {
  [NEWS_ARE_OVER]: (codes, { pnrCodes }: ActionWith<{ pnrCodes: readonly string[] }>) => [
    ...new Set([...codes, ...pnrCodes]),
  ],
  [ActionTypes.REMOVE_TRIP_CENTRAL_PNR.SUCCESS]: (
    codes,
    { pnrCode, result }: TripAction & { result?: { hasError?: string } },
  ) => (result?.hasError ? codes : codes.filter((code) => code !== pnrCode)),
  // Somebody wants to hear of it again.
  [ActionTypes.ADD_TRIP_CENTRAL_PNR.START]: (codes, { pnrCode }: TripAction) =>
    codes.filter((code) => code !== pnrCode),
});

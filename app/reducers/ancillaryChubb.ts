import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export const RESET_ANCILLARY_CHUBB = 'RESET_ANCILLARY_CHUBB';

export const TravelerResidenceActionTypes = {
  SET_TRAVELER_RESIDENCE: 'SET_TRAVELER_RESIDENCE',
  REMOVE_TRAVELER_RESIDENCE: 'REMOVE_TRAVELER_RESIDENCE',
  RESET_TRAVELERS_RESIDENCE: 'RESET_TRAVELERS_RESIDENCE',
} as const;

interface AncillaryChubbState {
  ancillaryChubb: unknown[];
  loadingAncillaryCollection: boolean;
  travelersResidence: never[];
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_CHUBB_ANCILLARIES_API;

export default createReducer<AncillaryChubbState>()(
  { ancillaryChubb: [], loadingAncillaryCollection: false, travelersResidence: [] },
  {
    [START]: (state) => ({ ...state, loadingAncillaryCollection: true }),
    [SUCCESS]: (state, { result }: ActionWith<{ result?: unknown[] }>) => ({
      ...state,
      ancillaryChubb: result ?? [],
      loadingAncillaryCollection: false,
    }),
    [FAIL]: (state) => ({ ...state, loadingAncillaryCollection: false }),
    [RESET_ANCILLARY_CHUBB]: (state) => ({
      ...state,
      ancillaryChubb: [],
      loadingAncillaryCollection: false,
    }),
  },
);

export interface TravelerResidence {
  passengerIndex: number;
  traveler: string;
  isLivingInUSA: boolean;
  selectedUSAState: { value: string; text: string } | '';
}

export type TravelersResidenceState = TravelerResidence[];

const removePassenger = (state: TravelersResidenceState, index: number) =>
  state.filter(({ passengerIndex }) => passengerIndex !== index);

export const travelerResidenceReducer = createReducer<TravelersResidenceState>()([], {
  [TravelerResidenceActionTypes.SET_TRAVELER_RESIDENCE]: (
    state,
    { payload }: ActionWith<{ payload: TravelerResidence }>,
  ) => {
    const { passengerIndex, traveler, isLivingInUSA, selectedUSAState } = payload;
    return [
      ...removePassenger(state, passengerIndex),
      { passengerIndex, traveler, isLivingInUSA, selectedUSAState },
    ];
  },
  [TravelerResidenceActionTypes.REMOVE_TRAVELER_RESIDENCE]: (
    state,
    { payload }: ActionWith<{ payload: { passengerIndex: number } }>,
  ) => removePassenger(state, payload.passengerIndex),
  [TravelerResidenceActionTypes.RESET_TRAVELERS_RESIDENCE]: () => [],
});

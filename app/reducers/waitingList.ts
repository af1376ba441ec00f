import type { BaseModel } from '#/models/base/BaseModel';

import type { AsyncActionType } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

/** The upgrade list or the stand-by list of one leg. */
export interface WaitingListState {
  loading: boolean;
  list: { passengers: unknown[]; seatsAvailability: { cabin: string; remaining: number }[] };
}

const initialState: WaitingListState = {
  loading: false,
  list: { passengers: [], seatsAvailability: [] },
};

type Answer = { result?: BaseModel; legCode: string };

export const createWaitingListReducer = ({ START, SUCCESS, FAIL }: AsyncActionType) =>
  createReducer<WaitingListState>()(initialState, {
    [START]: () => ({ ...initialState, loading: true }),
    [SUCCESS]: (_state, { result, legCode }: ActionWith<Answer>) => {
      const seats = result?.record('seatsAvailability')?.toJson<Record<string, unknown>>()[legCode];
      return {
        loading: false,
        list: {
          passengers: result?.get<unknown[]>('passengers') ?? [],
          seatsAvailability: Array.isArray(seats) ? seats : [],
        },
      };
    },
    [FAIL]: (state) => ({ ...state, loading: false }),
  });

import type { BaseModel } from '#/models/base/BaseModel';

import type { AsyncActionType } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export interface WaitingPassenger {
  firstName?: string;
  lastName: string;
  upgraded?: boolean;
  seat?: string;
}

export interface CabinSeats {
  cabin: string;
  reserved?: number;
  remaining: number;
}

export interface WaitingListState {
  loading: boolean;
  list: { passengers: WaitingPassenger[]; seatsAvailability: CabinSeats[] };
}

const initialState: WaitingListState = {
  loading: false,
  list: { passengers: [], seatsAvailability: [] },
};

type WaitingListFields = { result?: BaseModel; legCode: string };

export const createWaitingListReducer = ({ START, SUCCESS, FAIL }: AsyncActionType) =>
  createReducer<WaitingListState>()(initialState, {
    [START]: (state) => ({ ...state, loading: true }),
    [SUCCESS]: (_state, { result, legCode }: ActionWith<WaitingListFields>) => {
      const seats = result?.record('seatsAvailability')?.toJson<Record<string, unknown>>()[legCode];
      return {
        loading: false,
        list: {
          passengers: result?.get<WaitingPassenger[]>('passengers') ?? [],
          seatsAvailability: Array.isArray(seats) ? seats : [],
        },
      };
    },
    [FAIL]: (state) => ({ ...state, loading: false }),
  });

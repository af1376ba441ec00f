import { legacy_createStore as createStore } from 'redux';

import { change } from '#/reducers/form';
import { rootReducer } from '#/reducers/rootReducer';

import { createFilledState } from './filledState';

export const title = 'One dispatch with 100 trips in the store';
export const limit = 0.5;

const ROUNDS = 200;

export const run = async (): Promise<number> => {
  const store = createStore(rootReducer, createFilledState());
  const begin = performance.now();
  for (let round = 0; round < ROUNDS; round += 1) {
    store.dispatch(change('bookAFlight', 'promocode', String(round)));
  }
  return (performance.now() - begin) / ROUNDS;
};

import { legacy_createStore as createStore } from 'redux';

import { rootReducer, type RootState } from '#/reducers/rootReducer';

import { persistStore } from '../persistence/persistor';
import { readStoredState } from '../persistence/readStoredState';
import { createFilledState } from './filledState';

export const title = 'Restoring 100 trips with 300 boarding passes';
export const limit = 300;

const store = createStore((state: RootState = rootReducer(undefined, { type: '' }), action) =>
  action.type === 'FILL' ? createFilledState() : state,
);

export const run = async (): Promise<number> => {
  const { flush } = persistStore(store);
  store.dispatch({ type: 'FILL' });
  await flush();
  const begin = performance.now();
  const { tripsCollection, boardingPasses } = await readStoredState();
  const time = performance.now() - begin;
  if (tripsCollection?.length !== 100 || boardingPasses?.length !== 100) {
    throw new Error('Not everything was restored');
  }
  return time;
};

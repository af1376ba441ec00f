import type { StoreAccess } from '#/store/asyncActions';

let resolve: (store: StoreAccess) => void;

/** Settles when start-up has created the store. */
export const flowStore = new Promise<StoreAccess>((settle) => {
  resolve = settle;
});

export const handOverStore = (store: StoreAccess): void => resolve(store);

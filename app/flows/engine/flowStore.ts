import type { StoreAccess } from '#/store/asyncActions';

let resolveStore: (store: StoreAccess) => void;

/** Settles when start-up has created the store. */
export const flowStore = new Promise<StoreAccess>((settle) => {
  resolveStore = settle;
});

export const setFlowStore = (store: StoreAccess): void => resolveStore(store);

import type { StoreAccess } from '#/store/asyncActions';

let resolveStore: (store: StoreAccess) => void;

export const flowStore = new Promise<StoreAccess>((resolve) => {
  resolveStore = resolve;
});

export const setFlowStore = (store: StoreAccess): void => resolveStore(store);

import { useSyncExternalStore } from 'react';

import { createObservers } from '#/platform/observers';

let linkedCode = '';
const { subscribe, notify } = createObservers();

/** Asks My trips to open a trip. Call it without a code once that is done. */
export const setLinkedTrip = (pnrCode = ''): void => {
  linkedCode = pnrCode.toUpperCase();
  notify();
};

const getLinkedCode = () => linkedCode;

export const useLinkedTrip = (): string =>
  useSyncExternalStore(subscribe, getLinkedCode, getLinkedCode);

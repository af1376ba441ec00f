import { useSyncExternalStore } from 'react';

import { createObservers } from '#/platform/observers';

// The trip that a link leads to. It may come before My trips is there, or its trips are.

let linked = '';
const { subscribe, notify } = createObservers();

/** Asks My trips to open a trip; without a code the wish has been granted. */
export const setLinkedTrip = (pnrCode = ''): void => {
  linked = pnrCode.toUpperCase();
  notify();
};

const getLinked = () => linked;

/** The code of the trip that My trips is asked to open; empty when there is none. */
export const useLinkedTrip = (): string => useSyncExternalStore(subscribe, getLinked, getLinked);

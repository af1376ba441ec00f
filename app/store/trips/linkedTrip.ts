import { useSyncExternalStore } from 'react';

import { createObservers } from '#/platform/observers';

// The trip that a link leads to. It may come before My trips is there, or its trips are.

let linked = '';
const { subscribe, tell } = createObservers();

/** Asks My trips to open a trip; without a code the wish has been granted. */
export const linkTrip = (pnrCode = ''): void => {
  linked = pnrCode.toUpperCase();
  tell();
};

const getLinked = () => linked;

/** The code of the trip that My trips is asked to open; empty when there is none. */
export const useLinkedTrip = (): string => useSyncExternalStore(subscribe, getLinked, getLinked);

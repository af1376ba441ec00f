import type { RootState } from '#/reducers/rootReducer';

import type { PersistedSlice } from './PersistedSlice';

type Kx = RootState['kx'];
type Kept = Omit<Kx, 'storedForm' | 'leg' | 'navigator'> & Kx['storedForm'];

/** Each field is kept by itself: what another tab of the browser has kept, such as a guest's own details, stays. */
export const persistedKx: PersistedSlice<Kx> = {
  serialize: () => ({}),
  getParts: ({ leg: _leg, navigator: _navigator, storedForm, ...kx }) => ({
    ...kx,
    ...storedForm,
  }),
  // Former versions kept all of it in one entry. What is missing begins anew.
  deserialize: ({ storedForm, ...former }: Partial<Kx> = {}, { parts }) => {
    const { payment, passengerDetail, flighStatusDetails, ...kx } = {
      ...former,
      ...storedForm,
      ...parts,
    } as Kept;
    return {
      ...kx,
      storedForm: { payment, passengerDetail, flighStatusDetails },
      // Only an update found in this run is offered: offline there would be no way past an old offer.
      user: { ...kx.user, showModal: false, isRequired: false },
    };
  },
  startsAfresh: ['leg', 'navigator'],
};

import type { RootState } from '#/reducers/rootReducer';

import type { PersistedSlice } from './PersistedSlice';
import { SEALED } from './serializeWithoutSecrets';

type Kx = RootState['kx'];
type StoredKx = Omit<Kx, 'storedForm' | 'leg' | 'navigator'> & Kx['storedForm'];

/** Former versions kept it open. What the protected storage has lost is asked for again. */
const unseal = (payment: StoredKx['payment'] = {}): StoredKx['payment'] =>
  SEALED in payment ? (payment[SEALED] as StoredKx['payment'] | '') || {} : payment;

/** Each field is kept by itself: what another tab of the browser has kept, such as a guest's own details, stays. */
export const persistedKx: PersistedSlice<Kx> = {
  serialize: () => ({}),
  getParts: ({ leg: _leg, navigator: _navigator, storedForm, ...kx }) => ({
    ...kx,
    ...storedForm,
  }),
  // Who pays is nobody else's business, also once they have paid.
  serializePart: (part: Kx[keyof Kx], name) => (name === 'payment' ? { [SEALED]: part } : part),
  // Former versions kept all of it in one entry. What is missing begins anew.
  deserialize: ({ storedForm, ...former }: Partial<Kx> = {}, { parts }) => {
    const { payment, passengerDetail, flighStatusDetails, ...kx } = {
      ...former,
      ...storedForm,
      ...parts,
    } as StoredKx;
    return {
      ...kx,
      storedForm: { payment: unseal(payment), passengerDetail, flighStatusDetails },
      // Only an update found in this run is offered: offline there would be no way past an old offer.
      user: { ...kx.user, showModal: false, isRequired: false },
    };
  },
  transientFields: ['leg', 'navigator'],
};

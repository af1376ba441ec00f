import type { RootState } from '#/reducers/rootReducer';

import type { PersistedSlice } from './PersistedSlice';
import { SEALED } from './serializeWithoutSecrets';

type Kx = RootState['kx'];
type StoredKx = Omit<Kx, 'storedForm' | 'leg' | 'navigator'> & Kx['storedForm'];

/**
 * Earlier versions stored the payment data unprotected. If protected storage has lost it, the user
 * has to enter it again.
 */
const unseal = (payment: StoredKx['payment'] = {}): StoredKx['payment'] =>
  SEALED in payment ? (payment[SEALED] as StoredKx['payment'] | '') || {} : payment;

/**
 * Stores each field in its own entry, so that fields which another browser tab has stored, such as
 * a guest's own details, stay.
 */
export const persistedKx: PersistedSlice<Kx> = {
  serialize: () => ({}),
  getParts: ({ leg: _leg, navigator: _navigator, storedForm, ...kx }) => ({
    ...kx,
    ...storedForm,
  }),
  // The payer's data stays protected, even after the payment.
  serializePart: (part: Kx[keyof Kx], name) => (name === 'payment' ? { [SEALED]: part } : part),
  // Earlier versions stored everything in one entry. Missing fields get their initial value.
  deserialize: ({ storedForm, ...storedKx }: Partial<Kx> = {}, { parts }) => {
    const { payment, passengerDetail, flighStatusDetails, ...kx } = {
      ...storedKx,
      ...storedForm,
      ...parts,
    } as StoredKx;
    return {
      ...kx,
      storedForm: { payment: unseal(payment), passengerDetail, flighStatusDetails },
      // Only an update that was found in this run is offered. Offline, the user could not get past
      // an older mandatory one.
      user: { ...kx.user, showModal: false, isRequired: false },
    };
  },
  transientFields: ['leg', 'navigator'],
};

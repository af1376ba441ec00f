import { omit } from '#/models/base/omit';
import { PAYMENT_FORM_ID } from '#/models/booking/formIds';
import { toSafeJson } from '#/services/safeJson';
import type { RootState } from '#/store/asyncActions';

/** Leaves out credentials, cards, travel documents and boarding passes. */
export const serializeStateForSupport = ({
  form,
  kx,
  profile,
  errorHandling,
  ...slices
}: RootState): string =>
  toSafeJson({
    ...omit(slices, ['boardingPass', 'boardingPasses']),
    form: omit(form, [PAYMENT_FORM_ID]),
    kx: { ...kx, storedForm: omit(kx.storedForm, ['payment']) },
    profile: omit(profile, ['savedLogInData']),
    errorHandling: omit(errorHandling, ['failedAction']),
  });

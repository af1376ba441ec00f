import { isDirty } from '#/models/forms/formRecord';
import { destroy } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { getPartForm, type TravelerPart, travelerParts } from './travelerParts';

/** What was typed about one person and never saved is for nobody else. */
export const dropUnsaved = (): AppThunk<void> => (dispatch, getState) => {
  // Whoever was signed out unasked goes on typing once they are back.
  if (!checkIsSignedIn(getState())) return;
  for (const part of Object.keys(travelerParts) as TravelerPart[]) {
    const held = getState().form[getPartForm(part)];
    if (held && isDirty(held)) dispatch(destroy(getPartForm(part)));
  }
};

import { isDirty } from '#/models/forms/formRecord';
import { destroy } from '#/reducers/form';
import type { AppThunk } from '#/store/asyncActions';

import { getPartForm, type TravelerPart, travelerParts } from './travelerParts';

/** What was typed about one person and never saved is for nobody else. */
export const dropUnsaved = (): AppThunk<void> => (dispatch, getState) => {
  for (const part of Object.keys(travelerParts) as TravelerPart[]) {
    const held = getState().form[getPartForm(part)];
    if (held && isDirty(held)) dispatch(destroy(getPartForm(part)));
  }
};

import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { isDirty } from '#/models/forms/formRecord';
import { destroy } from '#/reducers/form';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { getPartForm, type TravelerPart, travelerParts } from './travelerParts';

const dropUnsaved = (): AppThunk<void> => (dispatch, getState) => {
  // Whoever was signed out unasked goes on typing once they are back.
  if (!checkIsSignedIn(getState())) return;
  for (const part of Object.keys(travelerParts) as TravelerPart[]) {
    const held = getState().form[getPartForm(part)];
    if (held && isDirty(held)) dispatch(destroy(getPartForm(part)));
  }
};

/** What was typed about one person and never saved is for nobody else: it goes as the page opens and as it closes. */
export const useUnsavedDropped = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(() => {
    dispatch(dropUnsaved());
    return () => dispatch(dropUnsaved());
  }, [dispatch]);
};

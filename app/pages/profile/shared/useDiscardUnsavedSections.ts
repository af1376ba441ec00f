import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { isDirty } from '#/models/forms/formRecord';
import { destroy } from '#/reducers/form';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { getProfileSectionFormId, type ProfileSection, fieldsBySection } from './profileSections';

const discardUnsavedSections = (): AppThunk<void> => (dispatch, getState) => {
  // Whoever was signed out unasked goes on typing once they are back.
  if (!checkIsSignedIn(getState())) return;
  for (const part of Object.keys(fieldsBySection) as ProfileSection[]) {
    const held = getState().form[getProfileSectionFormId(part)];
    if (held && isDirty(held)) dispatch(destroy(getProfileSectionFormId(part)));
  }
};

/** What was typed about one person and never saved is for nobody else: it goes as the page opens and as it closes. */
export const useDiscardUnsavedSections = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(() => {
    dispatch(discardUnsavedSections());
    return () => dispatch(discardUnsavedSections());
  }, [dispatch]);
};

import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { isDirty } from '#/models/forms/formRecord';
import { destroy } from '#/reducers/form';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { getProfileSectionFormId, type ProfileSection, fieldsBySection } from './profileSections';

const discardUnsavedSections = (): AppThunk<void> => (dispatch, getState) => {
  // A member whose session has expired keeps the input until they sign in again.
  if (!checkIsSignedIn(getState())) return;
  for (const section of Object.keys(fieldsBySection) as ProfileSection[]) {
    const form = getState().form[getProfileSectionFormId(section)];
    if (form && (isDirty(form) || form.notes)) dispatch(destroy(getProfileSectionFormId(section)));
  }
};

/**
 * Unsaved input for one traveler must not appear in the form of another. It is discarded when the
 * page opens and when it closes.
 */
export const useDiscardUnsavedSections = (): void => {
  const dispatch = useDispatch<AppDispatch>();
  useEffect(() => {
    dispatch(discardUnsavedSections());
    return () => dispatch(discardUnsavedSections());
  }, [dispatch]);
};

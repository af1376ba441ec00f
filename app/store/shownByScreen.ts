import type { Incident } from '#/services/incidents';
import type { AppDispatch } from '#/store/asyncActions';
import { isRequest, throughThunks } from '#/store/throughThunks';

/** The same dispatch for a screen that tells of a failure by itself, or of some: the overlay stays away. */
export const shownByScreen = (
  dispatch: AppDispatch,
  isShown: (incident: Incident) => boolean = () => true,
): AppDispatch => {
  const failureShownBy = (incident: Incident) => (isShown(incident) ? 'screen' : 'overlay');
  return throughThunks(dispatch, (action) =>
    // A plain action cannot fail, and a copy of it would lack what it hides from logs.
    dispatch((isRequest(action) ? { ...action, failureShownBy } : action) as never),
  );
};

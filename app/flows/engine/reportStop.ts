import { recordNonFatalError } from '#/config/recordNonFatalError';
import { getIncidentFromAPI } from '#/services/incidents';
import { isFailure, type StoreAccess } from '#/store/asyncActions';
import { ErrorActionTypes } from '#/store/errorActions';
import { openErrorOverlay } from '#/store/middlewares/errorOverlay';

/** Tells why a flow cannot go on. A failed action has opened the error overlay by itself. */
export const reportStop = (store: StoreAccess, label: string, reason: unknown): void => {
  const incident = isFailure(reason) ? reason.incident : getIncidentFromAPI(reason);
  recordNonFatalError(label, reason instanceof Error ? reason : String(incident.code));
  if (isFailure(reason)) return;
  store.dispatch({ type: ErrorActionTypes.GLOBAL_ERROR, incident });
  openErrorOverlay(store);
};

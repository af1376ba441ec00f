import { recordNonFatalError } from '#/config/recordNonFatalError';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected } from '#/platform/network';
import { getIncidentFromAPI } from '#/services/incidents';
import { isFailure, type StoreAccess } from '#/store/asyncActions';
import { ErrorActionTypes } from '#/store/errors/errorActions';
import { openErrorOverlay } from '#/store/middlewares/errorOverlay';

export const reportFlowError = (store: StoreAccess, label: string, reason: unknown): void => {
  const incident = isFailure(reason) ? reason.incident : getIncidentFromAPI(reason);
  recordNonFatalError(label, reason instanceof Error ? reason : String(incident.code));
  if (incident.isSilent) return;
  if (!isConnected()) {
    void showNoInternetMessage();
    return;
  }
  store.dispatch({ type: ErrorActionTypes.GLOBAL_ERROR, incident });
  openErrorOverlay(store);
};

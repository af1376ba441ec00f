import {
  ManagePNRCollectionTransformer,
  PNRCollectionTransformer,
} from '#/models/cart/PNRTransformers';
import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { getAuthHeaderForTicket } from '#/services/headers';
import { getIncidentFromAPI, type Incident } from '#/services/incidents';
import { type LookupType, lookupTypes } from '#/services/lookupTypes';
import { addChkPnrData, addMybPnrData } from '#/services/pnrDataActions';
import { readReservation } from '#/services/reservation';
import { PNRCheckinModel, PNRMYBModel } from '#/services/reservationModels';
import { ActionTypes, type AppDispatch, type AppThunk } from '#/store/asyncActions';
import { resetErrorHandling, setCustomErrorMessage, setOverlayIsOpen } from '#/store/errorActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { updateEngagementSegmentsManage } from './engagementActions';
import { addManageCart } from './manageCartActions';

interface Lookup {
  storefront: string;
  lastName: string;
  operation: OperationType;
  /** A reservation code or a ticket number. */
  ticketNumber: string;
  lookupType?: LookupType;
  dispatch?: AppDispatch;
  /** Answers the raw reservation beside the model. */
  requirePlaneData?: boolean;
}

export interface WithPlaneData<Model> {
  data: Model;
  planeData: unknown;
}

const getParams = ({ lastName, ticketNumber }: Lookup) => ({
  lastName,
  ticketNumber,
  frequentFlyerNumber: null,
  frequentFlyerProgram: null,
});

/** Shows the failure in the error overlay, which holds the incident before it opens. */
function reportFailure(error: unknown, dispatch: AppDispatch | undefined): Incident {
  const incident = getIncidentFromAPI(error, ActionTypes.RETRIEVE_PNR.START);
  if (dispatch) {
    dispatch({ type: ActionTypes.RETRIEVE_PNR.FAIL, error, incident });
    dispatch(
      setCustomErrorMessage({
        incident,
        customTitleButton: 'API ERROR',
        actionHandleContinue: () => {
          dispatch(resetErrorHandling());
          void NavigationService.dismissAllModals();
        },
      }),
    );
    dispatch(setOverlayIsOpen());
  }
  // Without the store the overlay is handed what it shows.
  if (dispatch) void NavigationService.showErrorOverlay();
  else {
    void NavigationService.showOverlay({
      screen: ScreenNames.ERROR_OVERLAY,
      passProps: { incident },
    });
  }
  return incident;
}

const read = ({ storefront, lastName, operation, ticketNumber }: Lookup) =>
  readReservation({
    storeCode: storefront,
    lastName,
    operation,
    authHeader: getAuthHeaderForTicket(ticketNumber, lastName),
  });

export function getPnrMYB(
  lookup: Lookup & { requirePlaneData: true },
): Promise<WithPlaneData<PNRMYBModel> | undefined>;
export function getPnrMYB(
  lookup: Lookup & { requirePlaneData?: false },
): Promise<PNRMYBModel | undefined>;
/** Looks a reservation up in manage booking. A failure is shown and answers nothing. */
export async function getPnrMYB(lookup: Lookup) {
  const { dispatch, requirePlaneData = false } = lookup;
  try {
    const record = await read({ ...lookup, operation: OPERATION_TYPES.MANAGE });
    dispatch?.(addMybPnrData(record._data));
    const data = new PNRMYBModel(ManagePNRCollectionTransformer.fromAPIModel(record));
    return requirePlaneData ? { data, planeData: record._data } : data;
  } catch (error) {
    reportFailure(error, dispatch);
    return undefined;
  }
}

export function getPnrCKI(
  lookup: Lookup & { requirePlaneData: true },
): Promise<WithPlaneData<PNRCheckinModel> | undefined>;
export function getPnrCKI(
  lookup: Lookup & { requirePlaneData?: false },
): Promise<PNRCheckinModel | undefined>;
/** Looks a reservation up in check-in, and stores it among the trips. */
export async function getPnrCKI(lookup: Lookup) {
  const { dispatch, requirePlaneData = false } = lookup;
  const operation = OPERATION_TYPES.CHECKIN;
  try {
    const record = await read({ ...lookup, operation });
    const data = new PNRCheckinModel(PNRCollectionTransformer.fromAPIModel(record));
    dispatch?.(addChkPnrData(record._data));
    dispatch?.({
      type: ActionTypes.RETRIEVE_PNR.SUCCESS,
      operation,
      result: data,
      params: getParams(lookup),
    });
    return requirePlaneData ? { data, planeData: record._data } : data;
  } catch (error) {
    const incident = reportFailure(error, dispatch);
    dispatch?.(TrackingActions.trackEventAPIError({ incident }));
    return undefined;
  }
}

/** Looks a reservation up for a screen that reads its raw answer, and keeps all that is learnt. */
export const fetchAndSavePnrData =
  ({
    isCheckIn,
    storefront,
    lastName,
    pnrCode,
  }: {
    isCheckIn: boolean;
    storefront?: string;
    lastName: string;
    pnrCode: string;
  }): AppThunk<Promise<{ planeData: unknown; dataModel?: PNRMYBModel }>> =>
  async (dispatch) => {
    const lookup = {
      storefront: storefront || 'mx',
      lastName,
      ticketNumber: pnrCode,
      lookupType: lookupTypes.TICKET,
      dispatch,
      requirePlaneData: true,
    } as const;
    if (isCheckIn) {
      const found = await getPnrCKI({ ...lookup, operation: OPERATION_TYPES.CHECKIN });
      if (!found) throw new Error('The reservation cannot be read');
      return { planeData: found.planeData };
    }
    const found = await getPnrMYB({ ...lookup, operation: OPERATION_TYPES.MANAGE });
    if (!found) throw new Error('The reservation cannot be read');
    const reservation = found.data.getPNRByIndex(0);
    if (reservation) {
      dispatch(addManageCart(reservation));
      dispatch(updateEngagementSegmentsManage(reservation));
      dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    }
    return { planeData: found.planeData, dataModel: found.data };
  };

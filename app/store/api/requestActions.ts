import type { RequestActionTypes } from '#/reducers/profileBenefits';
import type { AppThunk } from '#/store/asyncActions';

export const createRequestActionCreators = ({ REQUEST, SUCCESS, FAILURE }: RequestActionTypes) => ({
  request: (requestPayload?: unknown) => ({ type: REQUEST, payload: { requestPayload } }),
  success: (response: unknown, requestPayload?: unknown) => ({
    type: SUCCESS,
    payload: { response, requestPayload },
  }),
  failure: (error: unknown, requestPayload?: unknown) => ({
    type: FAILURE,
    payload: { error, requestPayload },
  }),
});

interface Request<Params> {
  requestActionsCreators: ReturnType<typeof createRequestActionCreators>;
  service: (params: Params) => Promise<unknown>;
  serviceParams: Params;
  /** Tells one request from another. */
  requestPayload?: unknown;
}

/** Runs a request that only its own slice hears of. It settles in any case. */
export const performRequestAction =
  <Params>({
    requestActionsCreators: { request, success, failure },
    service,
    serviceParams,
    requestPayload,
  }: Request<Params>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(request(requestPayload));
    try {
      dispatch(success(await service(serviceParams), requestPayload));
    } catch (error) {
      dispatch(failure(error, requestPayload));
    }
  };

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

/** What was asked for last of each kind. */
const lastParams = new WeakMap<object, unknown>();

/** Runs a request that only its own slice hears of, unless it asks for something else by then. It settles in any case. */
export const performRequestAction =
  <Params>({
    requestActionsCreators,
    service,
    serviceParams,
    requestPayload,
  }: Request<Params>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { request, success, failure } = requestActionsCreators;
    lastParams.set(requestActionsCreators, serviceParams);
    dispatch(request(requestPayload));
    const isWanted = () => lastParams.get(requestActionsCreators) === serviceParams;
    try {
      const answer = await service(serviceParams);
      if (isWanted()) dispatch(success(answer, requestPayload));
    } catch (error) {
      if (isWanted()) dispatch(failure(error, requestPayload));
    }
  };

import type { RequestActionTypes } from '#/reducers/profileBenefits';
import type { AppThunk } from '#/store/asyncActions';

export const createRequestActionCreators = ({ REQUEST, SUCCESS, FAILURE }: RequestActionTypes) => ({
  request: () => ({ type: REQUEST }),
  success: (response: unknown) => ({ type: SUCCESS, payload: { response } }),
  failure: (error: unknown) => ({ type: FAILURE, payload: { error } }),
});

interface Request<Params> {
  requestActionsCreators: ReturnType<typeof createRequestActionCreators>;
  service: (params: Params) => Promise<unknown>;
  serviceParams: Params;
}

/** What was asked for last of each kind. */
const lastParams = new WeakMap<object, unknown>();

/** Runs a request that only its own slice hears of, unless it asks for something else by then. It settles in any case. */
export const performRequestAction =
  <Params>({
    requestActionsCreators,
    service,
    serviceParams,
  }: Request<Params>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { request, success, failure } = requestActionsCreators;
    lastParams.set(requestActionsCreators, serviceParams);
    dispatch(request());
    const isWanted = () => lastParams.get(requestActionsCreators) === serviceParams;
    try {
      const answer = await service(serviceParams);
      if (isWanted()) dispatch(success(answer));
    } catch (error) {
      if (isWanted()) dispatch(failure(error));
    }
  };

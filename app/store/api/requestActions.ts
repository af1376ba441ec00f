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

const lastParams = new WeakMap<object, unknown>();

/**
 * Sends a request, and ignores its result if it was sent again with other parameters meanwhile.
 * Never rejects.
 */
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
    const isCurrent = () => lastParams.get(requestActionsCreators) === serviceParams;
    try {
      const response = await service(serviceParams);
      if (isCurrent()) dispatch(success(response));
    } catch (error) {
      if (isCurrent()) dispatch(failure(error));
    }
  };

import { CANCELED } from '#/services/incidents';
import { type IsCurrent, isFailure, type RootState, type StoreAccess } from '#/store/asyncActions';

interface Request<Response> {
  getPromise(state: RootState, store: StoreAccess): Promise<Response>;
  isCurrent?: IsCurrent;
}

/** Rejects with CANCELED if the response, or an error, arrives when it is no longer needed. */
export const sendRequest = async <Response>(
  { getPromise, isCurrent = () => true }: Request<Response>,
  store: StoreAccess,
): Promise<Response> => {
  const initialState = store.getState();
  const isStillCurrent = () => isCurrent(store.getState(), initialState);
  try {
    const response = await getPromise(initialState, store);
    if (isFailure(response) || isStillCurrent()) return response;
  } catch (error) {
    if (isStillCurrent()) throw error;
  }
  throw CANCELED;
};

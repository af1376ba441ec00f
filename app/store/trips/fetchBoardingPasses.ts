import type { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import { retrieveBoardingPassesSilent } from '#/store/api/boardingPassActions';
import type { AppThunk, Failure } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

interface Leg {
  pnrCode: string;
  legCode: string;
}

export const fetchBoardingPasses =
  ({ pnrCode, legCode }: Leg): AppThunk<Promise<BoardingPassCollectionUIModel | Failure>> =>
  (dispatch, getState) => {
    const [storefront, language] = [getStorefront(getState()), getLanguage(getState())];
    return dispatch(retrieveBoardingPassesSilent(storefront, pnrCode, legCode, language));
  };

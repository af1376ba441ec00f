import { BaseModel } from '#/models/base/BaseModel';
import CarOptionsCollectionUIModel from '#/models/trips/CarOptionsCollectionUIModel';
import CarOptionsUIModel, { type CarOffer } from '#/models/trips/CarOptionsUIModel';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { LanguageActionTypes } from './languageActionTypes';

interface CarRentalsState {
  loadingCarOptions: boolean;
  carOptionsCollection: CarOptionsCollectionUIModel;
}

type CarOptionsResponse = BaseModel | { options?: { _collection?: CarOffer[] } };

const getFirstOffer = (response?: CarOptionsResponse): CarOffer | undefined =>
  response instanceof BaseModel
    ? response.items('options')[0]?.toJson<Record<string, never>>()
    : response?.options?._collection?.[0];

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_CAR_RENTAL_OPTIONS;

const initialState: CarRentalsState = {
  loadingCarOptions: false,
  carOptionsCollection: new CarOptionsCollectionUIModel(),
};

export default createReducer<CarRentalsState>()(initialState, {
  [START]: (state) => ({ ...state, loadingCarOptions: true }),
  [SUCCESS]: (
    { carOptionsCollection },
    { result, pnrCode }: ActionWith<{ result?: CarOptionsResponse; pnrCode: string }>,
  ) => {
    const offer = getFirstOffer(result);
    return {
      loadingCarOptions: false,
      carOptionsCollection: offer
        ? carOptionsCollection.setCarOptionsByPnrCode(pnrCode, new CarOptionsUIModel(offer))
        : carOptionsCollection,
    };
  },
  [FAIL]: (state) => ({ ...state, loadingCarOptions: false }),
  [LanguageActionTypes.SET_STOREFRONT_AND_LANGUAGE_AND_DATA.SUCCESS]: () => initialState,
});

import type CarOptionsUIModel from './CarOptionsUIModel';

/** One car-rental offer for each reservation. */
export default class CarOptionsCollectionUIModel {
  readonly _cars: Readonly<Record<string, CarOptionsUIModel | undefined>>;

  constructor(cars: CarOptionsCollectionUIModel['_cars'] = {}) {
    this._cars = cars;
  }

  /** Answers the collection with this offer in the reservation's place. */
  setCarOptionsByPnrCode(pnrCode: string, options: CarOptionsUIModel): CarOptionsCollectionUIModel {
    return new CarOptionsCollectionUIModel({ ...this._cars, [pnrCode]: options });
  }

  getCarOptionsByPnrCode(pnrCode: string): CarOptionsUIModel | null {
    return this._cars[pnrCode] ?? null;
  }
}

import type CarOptionsUIModel from './CarOptionsUIModel';

export default class CarOptionsCollectionUIModel {
  readonly _cars: Readonly<Record<string, CarOptionsUIModel | undefined>>;

  constructor(cars: CarOptionsCollectionUIModel['_cars'] = {}) {
    this._cars = cars;
  }

  setCarOptionsByPnrCode(pnrCode: string, options: CarOptionsUIModel): CarOptionsCollectionUIModel {
    return new CarOptionsCollectionUIModel({ ...this._cars, [pnrCode]: options });
  }

  getCarOptionsByPnrCode(pnrCode: string): CarOptionsUIModel | null {
    return this._cars[pnrCode] ?? null;
  }
}

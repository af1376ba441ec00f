export interface CarOffer {
  name?: string;
  image?: string;
  dailyPrice?: number | string;
  deepLink?: string;
  currency?: string;
}

export default class CarOptionsUIModel implements CarOffer {
  readonly name?: string;
  readonly image?: string;
  readonly dailyPrice?: number | string;
  readonly deepLink?: string;
  readonly currency?: string;

  constructor({ name, image, dailyPrice, deepLink, currency }: CarOffer) {
    this.name = name;
    this.image = image;
    this.dailyPrice = dailyPrice;
    this.deepLink = deepLink;
    this.currency = currency;
  }
}

import { createRecordClass } from '../base/ComposableImmutable';
import type { ProductDescription } from '../cart/AncillaryUIModel';
import { zondaKitTypes } from '../cart/ancillaryTypes';
import type { AncillaryUIModel } from './BookingAncillary';
import { type AncillaryMetadata, ancillaryMetadataDefaults } from './ancillaryMetadata';
import type { BookingCurrencyValue } from './moneyTransformers';

export interface AncillaryContent extends ProductDescription {
  type: string;
  order: number;
  Imagebackup?: string | null;
}

interface OfferKind {
  isBaggageAncillary: boolean;
  isUpgradeAncillary: boolean;
  isZondaKitAncillary: boolean | null;
  cms?: AncillaryContent | null;
}

export const isZondaKit = (type?: string | null): boolean => zondaKitTypes.includes(type ?? '');

export interface AncillaryOfferFields extends AncillaryMetadata {
  type: string | null;
  appliesToIndividualLegs: boolean | null;
  discountPrice: unknown;
  appliesToIndividualPassengers: boolean | null;
  ancillary: AncillaryUIModel | null;
  quantity: number | null;
  legCode: string | null;
}

export const ancillaryOfferDefaults: AncillaryOfferFields = {
  type: null,
  appliesToIndividualLegs: null,
  discountPrice: null,
  appliesToIndividualPassengers: null,
  ancillary: null,
  quantity: null,
  legCode: null,
  ...ancillaryMetadataDefaults,
};

export class AncillaryOfferUIModel extends createRecordClass<AncillaryOfferFields & OfferKind>({
  ...ancillaryOfferDefaults,
  isBaggageAncillary: false,
  isUpgradeAncillary: false,
  isZondaKitAncillary: null,
  cms: undefined,
}) {
  static create(data: Partial<AncillaryOfferFields>): AncillaryOfferUIModel {
    return new AncillaryOfferUIModel({
      ...data,
      isZondaKitAncillary: data.ancillary ? isZondaKit(data.ancillary.type) : null,
    });
  }

  getTotal(legCode?: string | null): number | null {
    return this.ancillary?.getTotal(legCode) ?? null;
  }

  getCurrencyCode(legCode?: string | null): string | null {
    return this.ancillary?.getCurrencyCode(legCode) ?? null;
  }
}

interface Products {
  collection: readonly AncillaryUIModel[];
}
/** Keys are the number of the bag: 1 is the traveler's first extra bag. */
interface ExtraBags {
  collection: Readonly<Record<number, AncillaryUIModel | undefined>>;
}

interface BaggageAncillaryOfferFields extends OfferKind {
  discountPrice: unknown;
  extraBags: ExtraBags | null;
  extraBagsLight: ExtraBags | null;
  specialBags: Products | null;
  extraWeight: Products | null;
  adminFee: Products | null;
  carryOn: Products | null;
  carryOnBaggageCmsInfo?: AncillaryContent;
  documentedBaggageCmsInfo?: AncillaryContent;
}

export class BaggageAncillaryOfferUIModel extends createRecordClass<BaggageAncillaryOfferFields>({
  discountPrice: null,
  extraBags: null,
  extraBagsLight: null,
  specialBags: null,
  extraWeight: null,
  adminFee: null,
  carryOn: null,
  isBaggageAncillary: true,
  isUpgradeAncillary: false,
  isZondaKitAncillary: false,
  cms: undefined,
  carryOnBaggageCmsInfo: undefined,
  documentedBaggageCmsInfo: undefined,
}) {
  static create(data: Partial<BaggageAncillaryOfferFields>): BaggageAncillaryOfferUIModel {
    return new BaggageAncillaryOfferUIModel(data);
  }

  private getFirstPrice(): BookingCurrencyValue | null {
    const fee = this.adminFee?.collection[0];
    if (fee) return fee.currency;
    const lightBag = this.extraBagsLight?.collection[1]?.currency;
    return lightBag?.total ? lightBag : (this.extraBags?.collection[1]?.currency ?? null);
  }

  getTotal(): number {
    return this.getFirstPrice()?.total ?? 0;
  }

  getCurrencyCode(): string | null {
    return this.getFirstPrice()?.currencyCode ?? null;
  }

  includesCarryOnAncillary(): boolean {
    return (this.carryOn?.collection.length ?? 0) > 0;
  }

  getMinimumCarryOnOfferTotal(): number | null {
    return this.carryOn?.collection[0]?.currency?.total ?? null;
  }
}

interface SeatUpgradeAncillaryOfferFields extends OfferKind {
  discountPrice: unknown;
  type: string | null;
  bestUpgrade: unknown;
}

/** This offer has no price, because the seat map shows the prices of the seats. */
export class SeatUpgradeAncillaryOfferUIModel extends createRecordClass<SeatUpgradeAncillaryOfferFields>(
  {
    discountPrice: null,
    type: null,
    bestUpgrade: null,
    isBaggageAncillary: false,
    isUpgradeAncillary: true,
    isZondaKitAncillary: false,
    cms: undefined,
  },
) {
  static create(data: Partial<SeatUpgradeAncillaryOfferFields>): SeatUpgradeAncillaryOfferUIModel {
    return new SeatUpgradeAncillaryOfferUIModel(data);
  }

  getTotal(): null {
    return null;
  }

  getCurrencyCode(): null {
    return null;
  }
}

export type BookingAncillaryOffer =
  AncillaryOfferUIModel | BaggageAncillaryOfferUIModel | SeatUpgradeAncillaryOfferUIModel;

export const findBagOffer = (
  offers: readonly BookingAncillaryOffer[],
): BaggageAncillaryOfferUIModel | undefined =>
  offers.find((offer): offer is BaggageAncillaryOfferUIModel => offer.isBaggageAncillary);

export const getOfferProduct = (offer: BookingAncillaryOffer): AncillaryUIModel | null =>
  offer instanceof AncillaryOfferUIModel ? offer.ancillary : null;

export class AncillaryOfferCollectionUIModel {
  readonly collection: readonly BookingAncillaryOffer[];

  constructor({ collection = [] }: { collection?: readonly BookingAncillaryOffer[] } = {}) {
    this.collection = collection;
  }

  getAncillaryByType(type: string): AncillaryOfferUIModel | null {
    const offers = this.collection.filter((offer) => offer instanceof AncillaryOfferUIModel);
    return offers.find(({ ancillary }) => ancillary?.type === type) ?? null;
  }
}

import { createRecordClass } from '../base/ComposableImmutable';
import type { ProductDescription } from '../cart/AncillaryUIModel';
import type { AncillaryUIModel } from './BookingAncillary';
import { type AncillaryMetadata, ancillaryMetadataDefaults } from './ancillaryMetadata';
import type { BookingCurrencyValue } from './moneyTransformers';

/** What the content service says of an extra, with its place among the extras. */
export interface AncillaryContent extends ProductDescription {
  type: string;
  order: number;
  /** A wide picture, which the others are not. */
  Imagebackup?: string | null;
}

/** Each kind of offer tells by these what it is. */
interface Kind {
  isBaggageAncillary: boolean;
  isUpgradeAncillary: boolean;
  isZondaKitAncillary: boolean | null;
  /** Attached when the content service has answered. */
  cms?: AncillaryContent | null;
}

const ZONDA_KITS: readonly string[] = ['KEI', 'KEN'];

export const isZondaKit = (type?: string | null): boolean => ZONDA_KITS.includes(type ?? '');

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

/** The offer of one product. */
export class AncillaryOfferUIModel extends createRecordClass<AncillaryOfferFields & Kind>({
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
/** By their number: 1 is the first extra bag of a traveller. */
interface ExtraBags {
  collection: Readonly<Record<number, AncillaryUIModel | undefined>>;
}

interface BaggageAncillaryOfferFields extends Kind {
  discountPrice: unknown;
  extraBags: ExtraBags | null;
  /** Of the lower weight. */
  extraBagsLight: ExtraBags | null;
  specialBags: Products | null;
  extraWeight: Products | null;
  adminFee: Products | null;
  carryOn: Products | null;
  carryOnBaggageCmsInfo?: AncillaryContent;
  documentedBaggageCmsInfo?: AncillaryContent;
}

/** The offer of all bags. */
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

  /** The price with which the offer begins. */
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

interface SeatUpgradeAncillaryOfferFields extends Kind {
  discountPrice: unknown;
  type: string | null;
  bestUpgrade: unknown;
}

/** The offer of better seats. Their prices stand on the seat map. */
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

export const getOfferProduct = (offer: BookingAncillaryOffer): AncillaryUIModel | null =>
  offer instanceof AncillaryOfferUIModel ? offer.ancillary : null;

/** Everything that can be added to a booking. */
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

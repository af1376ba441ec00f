import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { BookedLegCollectionUIModel } from './BookedLegCollectionUIModel';
import type { BookedLegUIModel } from './BookedLegUIModel';
import { excludedFaresFromMYBUpgradeArray } from './fareFamilies';
import { getSegmentCodes } from './segmentCode';
import type { SegmentUIModel } from './SegmentUIModel';

export abstract class Reservation {
  abstract readonly pnrCode: string;
  abstract readonly lastName?: string | null;
  abstract readonly legs: BookedLegCollectionUIModel;

  abstract getCartForLeg(legCode: string): CartPNR | undefined;
  abstract getNumberOfPassengers(): number | string | null;

  /** Returns a copy. The store shares the reservation, so never change it directly. */
  change(changes: Partial<this>): this {
    return Object.assign(Object.create(Object.getPrototypeOf(this)), this, changes);
  }

  getDestinationAirportCode(): string {
    return this.legs._legCollection[0]?.arrivalAirportCode ?? '';
  }

  getAllLegs(): BookedLegUIModel[] {
    return this.legs.getAllLegs();
  }

  getLegByCode(legCode: string): BookedLegUIModel | undefined {
    return this.legs.getLegByCode(legCode);
  }

  getNumberOfLegs(): number {
    return this.legs.getNumberOfLegs();
  }

  getUpsellOffers(legCode: string): CabinUpgradeAncillaryUIModel[] {
    return this.getCartForLeg(legCode)?.getUpsellOffers() ?? [];
  }

  hasUpsellOffers(legCode: string): boolean {
    const cart = this.getCartForLeg(legCode);
    const leg = this.getLegByCode(legCode);
    return cart && leg ? cart.hasUpsellOffersNotPurchasedForLeg(leg) : false;
  }

  hasAllSegmentsExcludedFromMYBUpgrade(): boolean {
    return getSegments(this).every(isExcludedFromUpgrade);
  }

  getAllExcludedSegmentCodesFromMYBUpgradeArray(): string[] {
    return getSegmentCodes(getSegments(this).filter(isExcludedFromUpgrade));
  }
}

const getSegments = ({ legs }: Reservation): SegmentUIModel[] =>
  legs._legCollection.flatMap((leg) => leg.segments);

const isExcludedFromUpgrade = ({ fareFamily }: SegmentUIModel) =>
  excludedFaresFromMYBUpgradeArray.includes(fareFamily ?? '');

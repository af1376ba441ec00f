import type { CabinUpgradeAncillaryUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';

import type { BookedLegCollectionUIModel } from './BookedLegCollectionUIModel';
import type { BookedLegUIModel } from './BookedLegUIModel';
import type { BookedSegmentUIModel } from './BookedSegmentCollectionUIModel';
import { excludedFaresFromMYBUpgradeArray } from './fareFamilies';
import type { SegmentUIModel } from './SegmentUIModel';

/** What a reservation found by its code and a trip of the member's profile have in common. */
export abstract class Reservation {
  abstract readonly pnrCode: string;
  abstract readonly lastName?: string | null;
  abstract readonly legs: BookedLegCollectionUIModel;

  abstract getCartForLeg(legCode: string): CartPNR | undefined;
  abstract getNumberOfPassengers(): number | string | null;

  /** A copy with some fields replaced; the reservation itself stays, as the store shares it. */
  change(changes: Partial<this>): this {
    return Object.assign(Object.create(Object.getPrototypeOf(this)), this, changes);
  }

  getDepartureDate(): Date | undefined {
    return this.legs._legCollection[0]?.departureDateTime?.toDate();
  }

  getArrivalDate(): Date | undefined {
    return this.legs._legCollection.at(-1)?.arrivalDateTime?.toDate();
  }

  getDestinationAirportCode(): string {
    return this.legs._legCollection[0]?.arrivalAirportCode ?? '';
  }

  getAllLegs(): BookedLegUIModel[] {
    return this.legs.getAllLegs();
  }

  getBookedLegCollectionUIModel(): BookedLegCollectionUIModel {
    return this.legs;
  }

  getLegByCode(legCode: string): BookedLegUIModel | undefined {
    return this.legs.getLegByCode(legCode);
  }

  getSegmentByLegCodeAndSegmentCode(
    legCode: string,
    segmentCode: string,
  ): BookedSegmentUIModel | undefined | null {
    const leg = this.getLegByCode(legCode);
    return leg ? leg.getSegmentByCode(segmentCode) : null;
  }

  getNumberOfLegs(): number {
    return this.legs.getNumberOfLegs();
  }

  /** The cabin upgrades that the leg's travellers can buy. */
  getUpsellOffers(legCode: string): CabinUpgradeAncillaryUIModel[] {
    return this.getCartForLeg(legCode)?.getUpsellOffers() ?? [];
  }

  hasUpsellOffers(legCode: string): boolean {
    const cart = this.getCartForLeg(legCode);
    const leg = this.getLegByCode(legCode);
    return cart && leg ? cart.hasUpsellOffersNotPurchasedForLeg(leg) : false;
  }

  /** The cart of the leg after every traveller got each of these upgrades. */
  upgradeOffersForLeg(
    legCode: string,
    offers: readonly CabinUpgradeAncillaryUIModel[] = [],
  ): CartPNR | undefined {
    return offers.reduce(
      (cart, offer) => cart?.applyUpsellOfferForAllPassengers(offer),
      this.getCartForLeg(legCode),
    );
  }

  getNumberOfSegments(): number {
    return segmentsOf(this).length;
  }

  getNumberOfExcludedSegmentsFromMYBUpgrade(): number {
    return segmentsOf(this).filter(isExcludedFromUpgrade).length;
  }

  hasAllSegmentsExcludedFromMYBUpgrade(): boolean {
    return segmentsOf(this).every(isExcludedFromUpgrade);
  }

  getAllExcludedSegmentCodesFromMYBUpgradeArray(): string[] {
    return toCodes(segmentsOf(this).filter(isExcludedFromUpgrade));
  }

  getSegmentCodesWithUpgradePurchased(): string[] {
    return toCodes(segmentsOf(this).filter((segment) => segment.hasBeenUpgraded()));
  }

  getSegmentCodesWithoutUpgradePurchased(): string[] {
    return toCodes(segmentsOf(this).filter((segment) => !segment.hasBeenUpgraded()));
  }
}

const segmentsOf = ({ legs }: Reservation): SegmentUIModel[] =>
  legs._legCollection.flatMap((leg) => leg.segments);

const isExcludedFromUpgrade = ({ fareFamily }: SegmentUIModel) =>
  excludedFaresFromMYBUpgradeArray.includes(fareFamily ?? '');

const toCodes = (segments: readonly SegmentUIModel[]) =>
  segments.map(({ segmentCode }) => segmentCode ?? '');

import { TJX } from '#/models/trips/SegmentUIModel';

import { createRecordClass } from '../base/ComposableImmutable';

import { BookingSegmentUIModel, type SegmentCollection } from './BookingSegmentUIModel';
import { BrandedFareFlexibleTypesMap } from './brandedFares';
import {
  hasAllAltivaLightSegments,
  hasAllAltivaOneSegments,
  hasFareAltivaOne,
  hasMixedAltivaLightSegments,
  hasMixedAltivaOneSegments,
} from './cabins';
import { type FareType, faresTypesByFamilyMap } from './fareTypes';
import type { LegFareEstimate } from './LegFareEstimate';

interface LegFields {
  segments: SegmentCollection | null;
  fares: { collection: readonly LegFareEstimate[] } | null;
}

export class Leg extends createRecordClass<LegFields>({ segments: null, fares: null }) {
  static create(data: Partial<LegFields>): Leg {
    return new Leg(data);
  }

  private getFares(): readonly LegFareEstimate[] {
    return this.fares?.collection ?? [];
  }

  /** Leaves out fares without a price, because they cannot be sold. */
  getAvailableFares(seats: number): readonly LegFareEstimate[] {
    return this.getFares().filter(
      ({ seatsRemaining, estimate }) =>
        (seatsRemaining ?? seats) >= seats && estimate?.currency?.total != null,
    );
  }

  private getSegments(): readonly BookingSegmentUIModel[] {
    return this.segments?.collection ?? [];
  }

  getLegFareByFareType(fareType?: string | null): LegFareEstimate | null {
    return this.getFares().find((fare) => fare.fareType === fareType) ?? null;
  }

  /**
   * Returns the price difference between two fares, or NaN if the leg lacks one of them. Of several
   * fares of a type, the first with enough seats counts.
   */
  getUpsellPrice(fromFareType?: string | null, toFareType?: string | null, seats = 1): number {
    const fares = [...this.getAvailableFares(seats), ...this.getFares()];
    const getPrice = (type?: string | null) =>
      fares.find(({ fareType }) => fareType === type)?.estimate?.currency?.total ?? NaN;
    return Math.round((getPrice(toFareType) - getPrice(fromFareType)) * 100) / 100;
  }

  private getFirstAvailableFareInFamily(family: string): FareType | undefined {
    const availableFares = this.getAvailableFares(1);
    return faresTypesByFamilyMap[family]?.find((type) =>
      availableFares.some(({ fareType }) => fareType === type),
    );
  }

  getUpsellPriceBetweenFamilies(fromFamily: string, toFamily: string): number {
    return this.getUpsellPrice(
      this.getFirstAvailableFareInFamily(fromFamily),
      this.getFirstAvailableFareInFamily(toFamily),
    );
  }

  hasRecalculatedFare(): boolean {
    return this.getFares().some((fare) => fare.isRecalculated());
  }

  getFlexUpgradePrice(fareType: string, seats?: number): number {
    return this.getUpsellPrice(fareType, BrandedFareFlexibleTypesMap[fareType], seats);
  }

  getConnectionsQty(): number {
    const segments = this.getSegments();
    const stops = segments.reduce((sum, { thruFlightStops }) => sum + (thruFlightStops ?? 0), 0);
    return stops + Math.max(segments.length - 1, 0);
  }

  hasFareAltivaOne(): boolean {
    return hasFareAltivaOne(this.getFares());
  }

  hasAllAltivaOneSegments(): boolean {
    return hasAllAltivaOneSegments(this.getSegments());
  }

  hasMixedAltivaOneSegments(): boolean {
    return hasMixedAltivaOneSegments(this.getSegments());
  }

  hasAllAltivaLightSegments(): boolean {
    return hasAllAltivaLightSegments(this.getSegments());
  }

  hasMixedAltivaLightSegments(): boolean {
    return hasMixedAltivaLightSegments(this.getSegments());
  }

  isSolelyOperatedByQV(): boolean {
    return !this.getSegments().some(BookingSegmentUIModel.isCodeshare);
  }

  includesTJXSegment(): boolean {
    const segments = this.getSegments();
    return segments[0]?.departureAirport === TJX || segments.at(-1)?.arrivalAirport === TJX;
  }
}

export const filterByFareFamily = (legs: readonly Leg[], family: string): readonly Leg[] =>
  legs.filter((leg) =>
    faresTypesByFamilyMap[family]?.some((type) => leg.getLegFareByFareType(type) !== null),
  );

export const hasLegWithRecalculatedFare = (legs: readonly Leg[]): Leg | undefined =>
  legs.find((leg) => leg.hasRecalculatedFare());

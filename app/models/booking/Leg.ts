import { recordOf } from '../base/ComposableImmutable';

import { BookingSegmentUIModel, type SegmentCollection } from './BookingSegmentUIModel';
import { BrandedFareFlexibleTypesMap } from './brandedFares';
import {
  hasAllAltivaLightSegments,
  hasAllAltivaOneSegments,
  hasFareAltivaOne,
  hasMixedAltivaLightSegments,
  hasMixedAltivaOneSegments,
} from './cabins';
import type { LegFareEstimate } from './LegFareEstimate';

interface LegFields {
  segments: SegmentCollection | null;
  fares: { collection: readonly LegFareEstimate[] } | null;
}

/** One way to fly a leg of the trip, as the search offers it, with its fares. */
export class Leg extends recordOf<LegFields>({ segments: null, fares: null }) {
  static create(data: Partial<LegFields>): Leg {
    return new Leg(data);
  }

  private getFares(): readonly LegFareEstimate[] {
    return this.fares?.collection ?? [];
  }

  private getSegments(): readonly BookingSegmentUIModel[] {
    return this.segments?.collection ?? [];
  }

  getLegFareByFareType(fareType?: string | null): LegFareEstimate | null {
    return this.getFares().find((fare) => fare.fareType === fareType) ?? null;
  }

  /** What one fare costs more than the other; NaN when the leg lacks either. */
  getUpsellPrice(fromFareType?: string | null, toFareType?: string | null): number {
    const [from, to] = [fromFareType, toFareType].map(
      (type) => this.getLegFareByFareType(type)?.estimate?.currency?.total ?? NaN,
    );
    return Math.round((to - from) * 100) / 100;
  }

  getFlexUpgradePrice(fareType: string): number {
    return this.getUpsellPrice(fareType, BrandedFareFlexibleTypesMap[fareType]);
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
}

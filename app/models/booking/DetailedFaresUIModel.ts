import {
  toWarnings,
  type WarningCollectionUIModel,
  type WarningRecord,
} from '#/models/trips/WarningCollectionUIModel';

import type { Leg } from './Leg';
import type { LegFareEstimate } from './LegFareEstimate';

/** The flights on offer for one leg of the trip. */
export interface LegResult {
  /** The airport fee applies. */
  enabledTUA: boolean | null;
  lowestFareId: string | null;
  /** The airport fee, under a name of its own. */
  priceTaxTUA: Readonly<Record<string, number>> | null;
  collection: readonly Leg[];
}

/** The lowest fare of a day around the searched one. */
export interface AlternateDate {
  cityPairDateCode: string | null;
  status: string | null;
  fare: LegFareEstimate | null;
}

export interface DetailedFares {
  alternateDates: { collection: readonly { collection: readonly AlternateDate[] }[] } | null;
  cityPairDateCode: string | null;
  market: string | null;
  rateModel: string | null;
  status: string | null;
  /** One entry a leg, in the order of the trip. */
  collection: readonly LegResult[];
  regionCode: string | null;
  /** The flights come in an order that is to be kept. */
  isSortingFlight: boolean | null;
  requiresUpsellOffers: boolean | null;
}

/** The search named a promo code that the airline does not know: its prices are without one. */
const UNKNOWN_COUPON = 'COUPON_UNKNOWN';

/** What a search for flights answers. */
export class DetailedFaresUIModel implements Partial<DetailedFares> {
  readonly alternateDates?: DetailedFares['alternateDates'];
  readonly cityPairDateCode?: string | null;
  readonly market?: string | null;
  readonly rateModel?: string | null;
  readonly status?: string | null;
  readonly collection?: readonly LegResult[];
  readonly regionCode?: string | null;
  readonly isSortingFlight?: boolean | null;
  readonly requiresUpsellOffers?: boolean | null;
  readonly warnings?: WarningCollectionUIModel;

  constructor({
    warnings,
    ...fares
  }: Partial<DetailedFares> & { warnings?: readonly WarningRecord[] } = {}) {
    this.alternateDates = fares.alternateDates;
    this.cityPairDateCode = fares.cityPairDateCode;
    this.market = fares.market;
    this.rateModel = fares.rateModel;
    this.status = fares.status;
    this.collection = fares.collection;
    this.regionCode = fares.regionCode;
    this.isSortingFlight = fares.isSortingFlight;
    this.requiresUpsellOffers = fares.requiresUpsellOffers;
    const found = toWarnings(warnings);
    if (found) this.warnings = found;
  }

  hasUnknownCoupon(): boolean {
    return this.warnings?.collection.some(({ code }) => code === UNKNOWN_COUPON) ?? false;
  }
}

import {
  toWarnings,
  type WarningCollectionUIModel,
  type WarningRecord,
} from '#/models/trips/WarningCollectionUIModel';

import type { Leg } from './Leg';
import type { LegFareEstimate } from './LegFareEstimate';

export interface LegResult {
  enabledTUA: boolean | null;
  lowestFareId: string | null;
  /** The airport fee. The record has only this value, and its key is the name of the fee. */
  priceTaxTUA: Readonly<Record<string, number>> | null;
  collection: readonly Leg[];
}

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
  collection: readonly LegResult[];
  regionCode: string | null;
  /** True if the app must keep the order in which the server returns the flights. */
  isSortingFlight: boolean | null;
  requiresUpsellOffers: boolean | null;
}

/** Warning code for an unknown promo code. The fares are then without a discount. */
const UNKNOWN_COUPON = 'COUPON_UNKNOWN';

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
    const parsedWarnings = toWarnings(warnings);
    if (parsedWarnings) this.warnings = parsedWarnings;
  }

  hasUnknownCoupon(): boolean {
    return this.warnings?.collection.some(({ code }) => code === UNKNOWN_COUPON) ?? false;
  }
}

/*
 * Turns what is known about a user into string attributes for engagement, with the same text
 * conversion as flight segments. The constructor fills every field, with null for what is missing,
 * so that the resulting object has the same keys for every user.
 */
import { toAttribute } from './EngagementSegment';

interface EngagementUserProfileFields {
  tier: string | null;
  hasSantanderVisaInfinite: boolean | null;
  hasSantanderVisaPlatinum: boolean | null;
  hasSantanderVisaWhite: boolean | null;
  hasAmexGold: boolean | null;
  hasAmexGreen: boolean | null;
  hasAmexPlatinum: boolean | null;
  dateOfBirth: string | null;
  gender: string | null;
  firstName: string | null;
}

export class EngagementUserProfile implements EngagementUserProfileFields {
  readonly tier: string | null;
  readonly hasSantanderVisaInfinite: boolean | null;
  readonly hasSantanderVisaPlatinum: boolean | null;
  readonly hasSantanderVisaWhite: boolean | null;
  readonly hasAmexGold: boolean | null;
  readonly hasAmexGreen: boolean | null;
  readonly hasAmexPlatinum: boolean | null;
  readonly dateOfBirth: string | null;
  readonly gender: string | null;
  readonly firstName: string | null;

  /**
   * Fields are copied one by one, so additional properties of the record never reach the
   * attributes. A false is kept, as it differs from unknown.
   */
  constructor(record: Partial<EngagementUserProfileFields> = {}) {
    this.tier = record.tier ?? null;
    this.hasSantanderVisaInfinite = record.hasSantanderVisaInfinite ?? null;
    this.hasSantanderVisaPlatinum = record.hasSantanderVisaPlatinum ?? null;
    this.hasSantanderVisaWhite = record.hasSantanderVisaWhite ?? null;
    this.hasAmexGold = record.hasAmexGold ?? null;
    this.hasAmexGreen = record.hasAmexGreen ?? null;
    this.hasAmexPlatinum = record.hasAmexPlatinum ?? null;
    this.dateOfBirth = record.dateOfBirth ?? null;
    this.gender = record.gender ?? null;
    this.firstName = record.firstName ?? null;
  }

  /**
   * The field names are the attribute names: hasAmexGold gives "true", "false" or, if unknown,
   * empty text.
   */
  toEngagementObject(): Record<string, string> {
    return Object.fromEntries(
      Object.entries(this).map(([name, value]) => [name, toAttribute(value)]),
    );
  }
}

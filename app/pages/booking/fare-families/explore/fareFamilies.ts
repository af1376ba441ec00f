import type { TranslationKey } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';
import type { ImageKey } from '#/config/theme/images';
import { fareFamilyInfo } from '#/models/booking/fareFamilyOffers';

const benefitIcons = {
  BASIC: [
    'CURRENCY',
    'FARE_BENEFIT_LUGGAGE',
    'FARE_BENEFIT_ASSIGNED_SEAT',
    'FARE_BENEFIT_AVAILABILITY',
  ],
  CLASSIC: [
    'FARE_BENEFIT_SEAT_SELECTION',
    'FARE_BENEFIT_ALTIVA_POINTS',
    'FARE_BENEFIT_TRAVALOO',
    'FARE_BENEFIT_UPGRADE',
  ],
  QV_PLUS: [
    'FARE_BENEFIT_PRIORITY',
    'FARE_BENEFIT_SEAT_SPACE',
    'FARE_BENEFIT_BAGGAGE_SPACE',
    'FARE_BENEFIT_ALTIVA_POINTS',
  ],
  FLEXIBLE: [
    'FARE_BENEFIT_CHANGE_DATE',
    'FARE_BENEFIT_TRAVALOO',
    'FARE_BENEFIT_ALTIVA_POINTS',
    'FARE_BENEFIT_SEAT_SELECTION',
  ],
  CONFORT: [
    'FARE_BENEFIT_SEAT_SPACE',
    'FARE_BENEFIT_TRAVALOO',
    'FARE_BENEFIT_PREMIUM_FOOD',
    'FARE_BENEFIT_PRIORITY',
  ],
  ALTIVA: [
    'FARE_BENEFIT_ALTIVA_CABIN',
    'FARE_BENEFIT_PRIORITY',
    'FARE_BENEFIT_CHANGE_DATE',
    'FARE_BENEFIT_PREMIUM_FOOD',
  ],
} as const satisfies Record<string, readonly GlyphName[]>;

type Family = keyof typeof benefitIcons;

const toExploredFamily = (family: Family) => {
  const { name, color, iconName } = fareFamilyInfo[family];
  return {
    fareName: `FARE_${family}` as const,
    name,
    color,
    icon: iconName,
    image: `FARE_DETAILS_${family}` satisfies ImageKey,
    intro: `NATIVE_FARE_INTRO_${family}` satisfies TranslationKey,
    description: `NATIVE_FARE_LONG_DESCRIPTION_${family}` satisfies TranslationKey,
    benefits: benefitIcons[family].map((benefitIcon, index) => ({
      icon: benefitIcon,
      text: `NATIVE_FARE_BENEFITS_${family}_${(index + 1) as 1 | 2 | 3 | 4}` satisfies TranslationKey,
    })),
  };
};

export type ExploredFamily = ReturnType<typeof toExploredFamily>;

export const exploredFamilies: readonly ExploredFamily[] = (
  Object.keys(benefitIcons) as Family[]
).map(toExploredFamily);

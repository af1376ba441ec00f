interface BenefitTooltip {
  titles: string[];
  text: string;
  note: string;
  image: string;
}

export interface FareBenefit {
  icon: string;
  /** In Markdown, as is the description. */
  name: string;
  description: string;
  isAvailable: boolean;
  isAltivaLight: boolean;
  isAltivaOne: boolean;
  tooltip?: BenefitTooltip;
}

export interface CabinBenefits {
  benefits: FareBenefit[];
  icons: string[];
  flexibleIcons: string[];
}

export interface FareConditions {
  title: string;
  benefits: FareBenefit[];
}

export interface FareBenefits extends CabinBenefits {
  /** The content service's name of the family, such as CLASICA. */
  fareID: string;
  fareName: string;
  fareIcon: string;
  isRecommended: boolean;
  mixedCabin?: CabinBenefits;
  altivaLight?: CabinBenefits;
  plainConditions?: FareConditions;
  flexibleConditions?: FareConditions;
  flexibleOffer?: FareConditions;
  extraIcon: string;
}

interface BenefitRecord {
  icon?: string;
  name?: string;
  description?: string | null;
  isAvailable?: string;
  isBenefitpl?: string;
  isAltivaOne?: string;
  tooltip?: {
    toolTipTextTitle?: string | null;
    toolTipTitle?: string | null;
    toolTipText?: string | null;
    tooltipDescription?: string | null;
    tooltipContent?: string | null;
    tooltipImg?: string | null;
  } | null;
}

interface CabinRecord {
  benefits?: BenefitRecord[];
  icons?: { iconsNoFlexible?: string[]; iconsFlexible?: string[] };
}

interface ConditionsRecord {
  title?: string;
  benefits?: BenefitRecord[];
}

export interface FareRecord {
  fareID: string;
  fareName: string;
  fareIcon: string;
  fareBenefits: BenefitRecord[];
  iconsMobile: string[];
  iconsMobileFlexible: string[];
  fareAltivaMixta: CabinRecord;
  fareAltivaLight: CabinRecord;
  isRecommended: string;
  noFlexibilityRestrictions: ConditionsRecord;
  unlimitedFlexibilityRestrictions: ConditionsRecord;
  flexibilityRestrictions: ConditionsRecord;
  jca: string;
}

const toPlainText = (html?: string | null): string =>
  (html ?? '')
    .replace(/<[^>]*>/g, '')
    .replaceAll('&nbsp;', ' ')
    .trim();

function readTooltip(record: NonNullable<BenefitRecord['tooltip']>): BenefitTooltip | undefined {
  const tooltip = {
    titles: [record.toolTipTextTitle, record.toolTipTitle].map(toPlainText).filter(Boolean),
    text: toPlainText(record.toolTipText ?? record.tooltipDescription),
    note: toPlainText(record.tooltipContent),
    image: record.tooltipImg ?? '',
  };
  const isEmpty = tooltip.titles.length === 0 && !tooltip.text && !tooltip.note && !tooltip.image;
  return isEmpty ? undefined : tooltip;
}

const readBenefit = (record: BenefitRecord): FareBenefit => ({
  icon: record.icon ?? '',
  name: record.name ?? '',
  description: record.description ?? '',
  isAvailable: record.isAvailable === 'true',
  isAltivaLight: record.isBenefitpl === 'true',
  isAltivaOne: record.isAltivaOne === 'true',
  tooltip: record.tooltip ? readTooltip(record.tooltip) : undefined,
});

const readCabin = (record?: CabinRecord): CabinBenefits | undefined =>
  record && {
    benefits: (record.benefits ?? []).map(readBenefit),
    icons: record.icons?.iconsNoFlexible ?? [],
    flexibleIcons: record.icons?.iconsFlexible ?? [],
  };

const readConditions = (record?: ConditionsRecord): FareConditions | undefined =>
  record && {
    title: record.title ?? '',
    benefits: (record.benefits ?? []).map(readBenefit),
  };

export const readFareBenefits = (record: Partial<FareRecord>): FareBenefits => ({
  fareID: record.fareID ?? '',
  fareName: record.fareName ?? '',
  fareIcon: record.fareIcon ?? '',
  isRecommended: record.isRecommended === 'true',
  benefits: (record.fareBenefits ?? []).map(readBenefit),
  icons: record.iconsMobile ?? [],
  flexibleIcons: record.iconsMobileFlexible ?? [],
  mixedCabin: readCabin(record.fareAltivaMixta),
  altivaLight: readCabin(record.fareAltivaLight),
  plainConditions: readConditions(record.noFlexibilityRestrictions),
  flexibleConditions: readConditions(record.unlimitedFlexibilityRestrictions),
  flexibleOffer: readConditions(record.flexibilityRestrictions),
  extraIcon: record.jca ?? '',
});

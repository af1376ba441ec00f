export { BenefitList } from './BenefitList';
export { BrandedFareBox } from './BrandedFareBox';
export { generateFareBenefits } from './fareBenefits';
export type { FareOffer } from './fareOffer';
export { getFarePrice, getUpgradePrice } from './farePrice';
export {
  type FareToShow,
  type FlexibleOffer,
  getFareFamily,
  getFaresToShow,
  getFlexibleOffer,
} from './faresToShow';
export { generateTitles, useGenerateTitles } from './fareTitles';
export { getFareWords } from './fareWords';
export { PriceNote } from './PriceNote';
export { TakeFare } from './TakeFare';

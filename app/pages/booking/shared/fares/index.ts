export { BenefitList } from './BenefitList';
export { BrandedFareBox } from './BrandedFareBox';
export { generateFareBenefits } from './generateFareBenefits';
export type { FareOffer } from './fareOffer';
export { getEstimatedPrice, getFarePrice, getUpgradePrice } from './farePrice';
export {
  type FareToShow,
  type FlexibleOffer,
  getFareFamily,
  getFaresToShow,
  getFlexibleOffer,
} from './faresToShow';
export { generateTitles, useGenerateTitles } from './fareTitles';
export { getFareTexts } from './getFareTexts';
export { PriceNote } from './PriceNote';
export { SelectFareButton } from './SelectFareButton';

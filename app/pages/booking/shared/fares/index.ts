export { BrandedFareBox } from './BrandedFareBox';
export type { FareOffer } from './fareOffer';
export { generateFareBenefits } from './fareBenefits';
export { type FareTitle, generateTitles, useGenerateTitles } from './fareTitles';

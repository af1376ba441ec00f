export { generateFareBenefits } from './fareBenefits';
export { type FareTitle, generateTitles, useGenerateTitles } from './fareTitles';

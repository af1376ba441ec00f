export { default } from './FareRules';

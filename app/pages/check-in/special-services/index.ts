export { default } from './SpecialServices';

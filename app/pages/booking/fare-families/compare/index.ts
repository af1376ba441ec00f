export { default } from './CompareFares';

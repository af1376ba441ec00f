export { default } from './OutsideCalls';

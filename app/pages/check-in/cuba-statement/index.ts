export { default } from './CubaStatement';

export { default } from './Legal';

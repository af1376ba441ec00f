export { default } from './CardEntry';

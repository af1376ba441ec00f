export { default } from './Loyalty';

export { default } from './Loyalty.container';

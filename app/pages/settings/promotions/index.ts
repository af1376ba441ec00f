export { default } from './Promotions.container';

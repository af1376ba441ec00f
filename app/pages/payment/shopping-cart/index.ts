export { default } from './ShoppingCart';

export { default } from './Storefront';

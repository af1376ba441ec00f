export { default } from './Storefront.container';

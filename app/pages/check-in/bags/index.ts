export { default } from './Bags';

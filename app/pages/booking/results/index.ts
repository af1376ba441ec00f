export { default } from './Results';

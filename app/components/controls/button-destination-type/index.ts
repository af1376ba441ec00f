export { default as ButtonDestinationType } from './ButtonDestinationType';

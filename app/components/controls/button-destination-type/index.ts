export { default, default as ButtonDestinationType } from './ButtonDestinationType';

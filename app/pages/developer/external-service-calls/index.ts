export { default } from './ExternalServiceCalls';

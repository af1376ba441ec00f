export { default } from './Passengers';

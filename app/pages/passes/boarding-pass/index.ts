export { default } from './BoardingPass';

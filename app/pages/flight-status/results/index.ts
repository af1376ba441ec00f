export { default } from './Results.container';

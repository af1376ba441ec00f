export { default } from './AddNumber';

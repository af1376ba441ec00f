export { default } from './InputSelectRow';

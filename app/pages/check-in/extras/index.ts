export { default } from './Extras';

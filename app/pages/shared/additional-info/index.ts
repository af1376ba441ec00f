export { default } from './AdditionalInfo';

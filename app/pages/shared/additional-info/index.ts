export { default } from './AdditionalInfo.container';

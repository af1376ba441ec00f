export { default } from './ErrorBox';

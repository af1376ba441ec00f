export { default } from './RecoverPassword';

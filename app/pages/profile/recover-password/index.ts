export { default } from './RecoverPassword.container';

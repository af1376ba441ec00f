export { default } from './WelcomeLogin.container';

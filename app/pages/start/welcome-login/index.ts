export { default } from './WelcomeLogin';

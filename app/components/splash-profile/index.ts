export { default } from './SplashProfile';

export { default } from './Profile.container';

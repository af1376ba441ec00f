export { default } from './MyProfile';

export { default } from './MyProfileInformation';

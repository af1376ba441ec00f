export { default } from './Menu.container';

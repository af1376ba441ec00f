export { default } from './UsaEntry';

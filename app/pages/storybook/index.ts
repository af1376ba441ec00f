export { default } from './Storybook';

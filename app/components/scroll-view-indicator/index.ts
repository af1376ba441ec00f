export { default } from './ScrollViewIndicator';

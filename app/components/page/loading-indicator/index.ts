export { default, default as LoadingIndicator } from './LoadingIndicator';

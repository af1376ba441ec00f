export { default } from './ErrorOverlay.container';

export { default } from './ErrorOverlay';

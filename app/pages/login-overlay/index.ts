export { default } from './LoginOverlay';

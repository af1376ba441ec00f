export { default as OverlayModalWrapper } from './OverlayModalWrapper';

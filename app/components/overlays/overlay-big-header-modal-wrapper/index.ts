export { default as OverlayBigHeaderModalWrapper } from './OverlayBigHeaderModalWrapper';

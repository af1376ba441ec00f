export {
  default,
  default as OverlayBigHeaderModalWrapper,
  type OverlayBigHeaderModalWrapperProps,
} from './OverlayBigHeaderModalWrapper';

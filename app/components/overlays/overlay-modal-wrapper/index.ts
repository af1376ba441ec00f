export {
  default,
  default as OverlayModalWrapper,
  type OverlayModalWrapperProps,
} from './OverlayModalWrapper';

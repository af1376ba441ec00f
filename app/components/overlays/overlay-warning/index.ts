export { main } from './overlay.styles';
export { default, default as OverlayWarning, type OverlayWarningProps } from './OverlayWarning';

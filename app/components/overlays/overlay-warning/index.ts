export { default, default as OverlayWarning, type OverlayWarningProps } from './OverlayWarning';

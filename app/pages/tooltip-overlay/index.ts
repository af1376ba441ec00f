export { default } from './TooltipOverlay';

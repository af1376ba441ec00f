export { maximizeBrightness } from './brightness';

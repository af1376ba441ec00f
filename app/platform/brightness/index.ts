/** Lights the screen fully, so that scanners can read it, until the function it answers is called. */
export { maximizeBrightness } from './brightness';

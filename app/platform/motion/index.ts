export { isMotionReduced } from './isMotionReduced';

/** Whether the device asks for less motion. */
export { isMotionReduced } from './isMotionReduced';

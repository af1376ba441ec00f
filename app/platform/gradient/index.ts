/** An area whose ground changes from one colour to another. */
export { Gradient } from './Gradient';

/**
 * How many times its size a text is drawn, for who wants to read larger letters; and by how much to draw one smaller
 * that shall not grow beyond that many times. Phones do the latter by themselves.
 */
export { getFontScale, getFontShrinkFactor } from './fontScale';

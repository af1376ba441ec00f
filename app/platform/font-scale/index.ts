/**
 * `getFontScale` returns the text size factor that the user has set. `getFontShrinkFactor(max)`
 * returns the factor that keeps a text within that font scale; 1 on phones, where
 * `maxFontSizeMultiplier` does it.
 */
export { getFontScale, getFontShrinkFactor } from './fontScale';

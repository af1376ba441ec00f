/*
 * Takes the font scale from the device and applies no shrinking of its own.
 */
import { PixelRatio } from 'react-native';

export const getFontScale = (): number => PixelRatio.getFontScale();

export const getFontShrinkFactor = (_maxScale: number): number => 1;

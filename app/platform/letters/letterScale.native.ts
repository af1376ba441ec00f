import { PixelRatio } from 'react-native';

export const getLetterScale = (): number => PixelRatio.getFontScale();

export const getShareUpTo = (_largest: number): number => 1;

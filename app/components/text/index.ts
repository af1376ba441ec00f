export { Announced } from './Announced';
export { Former } from './Former';
export { keepWhole } from './keepWhole';
export { NameAndDetail } from './NameAndDetail';
export { Strong, TextLink } from './pieces';
export { Spoken } from './Spoken';
export { Text, type TextProps, type TextTone, type TextVariant, tones, variants } from './Text';
export { useSaidChanges } from './useSaidChanges';
export { countText, useTexts } from './useTexts';

export { default, default as TextCombineStrong } from './TextCombineStrong';

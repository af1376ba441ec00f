export { default, default as Translate, type TranslateProps } from './Translate';

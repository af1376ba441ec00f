export { default, default as ButtonFlat, type ButtonFlatProps } from './ButtonFlat';
export { mainStyles } from './ButtonFlat.styles';

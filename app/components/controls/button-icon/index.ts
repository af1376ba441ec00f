export { default, default as ButtonIcon, type ButtonIconProps } from './ButtonIcon';

export { default, default as NumberInput, type NumberInputProps } from './NumberInput';

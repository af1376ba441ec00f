export { default as NumberInput } from './NumberInput';

export { default as ButtonFlat } from './ButtonFlat';

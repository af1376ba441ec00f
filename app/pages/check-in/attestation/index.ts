export { default } from './Attestation';

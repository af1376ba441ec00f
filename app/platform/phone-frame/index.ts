export { showPhoneFrame } from './phoneFrame';

export { BareButtonGeneral, ButtonGeneral } from './ButtonGeneral';

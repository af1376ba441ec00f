export {
  BareButtonGeneral,
  ButtonGeneral,
  ButtonGeneral as default,
  type ButtonGeneralProps,
} from './ButtonGeneral';
export { showNoInternetMessage } from '#/config/showNoInternetMessage';

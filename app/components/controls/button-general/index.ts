export { default, default as ButtonGeneral } from './ButtonGeneral.container';
export { default as BareButtonGeneral, type ButtonGeneralProps } from './ButtonGeneral';
export { showNoInternetMessage } from '#/config/showNoInternetMessage';

export { useFocusWhileOpen as usePanelFocus } from '#/platform/navigation/focus';

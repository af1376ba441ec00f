/*
 * Opens the modal screen with a list of options and hands the picked value to the caller. The
 * picker's options become props of that screen, while the modal options are set beside them for
 * the navigation.
 */
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

/** Screens with a picker should preload these. */
export const PICKER_SCREENS = [ScreenNames.SELECT_MODAL] as const;

export interface PickerOption {
  value: unknown;
  text?: string;
  otherNames?: readonly string[];
  key?: unknown;
  id?: string;
}

export interface PickerOptions {
  list: readonly PickerOption[];
  selected?: unknown;
  title?: string;
  originPageName?: string;
  showSearch?: boolean;
  showFlags?: boolean;
  isPassportItem?: boolean;
}

export interface ModalOptions {
  statusBarColor?: string;
  modalPresentationStyle?: Parameters<
    typeof NavigationService.showModal
  >[0]['modalPresentationStyle'];
}

export const openPicker = (
  picker: PickerOptions,
  onPick: (value: unknown) => void,
  modal: ModalOptions = {},
): void => {
  void NavigationService.showModal({
    screen: ScreenNames.SELECT_MODAL,
    passProps: {
      ...picker,
      // The value is passed on before the modal closes, so if `onPick` throws, the modal stays
      // open.
      onPress: (value: unknown, componentId: string) => {
        onPick(value);
        void NavigationService.dismissModal(componentId);
      },
    },
    ...modal,
  });
};

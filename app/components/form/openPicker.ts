import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

/** Forms with such fields load it beforehand. */
export const PICKER_SCREENS = [ScreenNames.SELECT_MODAL] as const;

export interface PickerOption {
  value: unknown;
  text?: string;
  /** By these it is found too. */
  otherNames?: readonly string[];
  key?: unknown;
  id?: string;
}

export interface PickerOptions {
  list: readonly PickerOption[];
  /** The value of the current choice. */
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

/** Opens the searchable picker. It closes once a choice has been handed on. */
export const openPicker = (
  picker: PickerOptions,
  onPick: (value: unknown) => void,
  modal: ModalOptions = {},
): void => {
  void NavigationService.showModal({
    screen: ScreenNames.SELECT_MODAL,
    passProps: {
      ...picker,
      onPress: (value: unknown, componentId: string) => {
        onPick(value);
        void NavigationService.dismissModal(componentId);
      },
    },
    ...modal,
  });
};

/*
 * Gives a card form its scrolling page, with an optional header above the fields and a remove
 * button below them. The button appears only if onRemove is passed, and onRemove runs only after
 * the user has accepted the dialog.
 */
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { showDialog } from '#/platform/dialog';
import { FormScrollView } from '../engine/FormScrollView';
import { styles } from './cardForm.styles';

/**
 * Android dialogs traditionally show button texts in capitals, so the translation is converted
 * there and used as it is elsewhere.
 */
const getButtonText = (key: TranslationKey): string => {
  const text = TranslateManager.get(key);
  return Platform.OS === 'android' ? text.toUpperCase() : text;
};

/**
 * Returns as soon as the dialog is requested. Cancel has no handler, so that choice leaves the
 * card alone.
 */
const confirmRemoval = (remove: () => void): void =>
  showDialog({
    title: '',
    message: TranslateManager.get('NATIVE_REMOVE_CARD_ALERT_BODY'),
    buttons: [
      { text: getButtonText('NATIVE_BUTTON_CANCEL'), isCancel: true },
      {
        text: getButtonText('NATIVE_BUTTON_ACCEPT'),
        isDestructive: true,
        onPress: remove,
      },
    ],
  });

const RemoveButton = ({ onRemove }: { onRemove: () => void }) => (
  <ButtonFlat
    isFullWidth={false}
    textColor="QV_BRAND_BLUE"
    borderColor="QV_BRAND_BLUE"
    backgroundColor="TRANSPARENT"
    onPress={() => confirmRemoval(onRemove)}
    style={styles.remove}
  >
    {TranslateManager.get('NATIVE_ADD_CARD_REMOVE_CARD')}
  </ButtonFlat>
);

interface Props {
  header?: ReactNode;
  onRemove?: () => void;
  children: ReactNode;
}

export const CardFormPage = ({ header, onRemove, children }: Props) => (
  <FormScrollView bounces={false} style={styles.scene}>
    {header}
    <View style={styles.formPage}>
      {children}
      {onRemove && <RemoveButton onRemove={onRemove} />}
    </View>
  </FormScrollView>
);

/*
 * Lays out a page footer with optional content above an accept button and, if there is a handler
 * for it, a cancel button. The parent owns the busy and disabled states and passes them in through
 * `accept`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useTranslations } from '#/components/text';
import type { ColorKey } from '#/config/theme';

import { PageFooter } from './PageFooter';

interface Props {
  accept: {
    text?: string;
    color?: ColorKey;
    requireInternet?: boolean;
    isDisabled?: boolean;
    /**
     * Blocks both ways on: cancel is disabled, and the accept button shows its loading state while
     * its handler ignores presses.
     */
    isBusy?: boolean;
    onPress: () => unknown;
  };
  /**
   * Without this handler there is no cancel button, even if `cancelText` is set.
   */
  onCancel?: () => unknown;
  cancelText?: string;
  children?: ReactNode;
}

export const ConfirmFooter = ({ accept, onCancel, cancelText, children }: Props) => {
  const t = useTranslations();
  return (
    <PageFooter>
      {children}
      <View style={styles.buttons}>
        {onCancel && (
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_LIGHT_BLUE"
            disabled={accept.isBusy}
            style={styles.button}
            onPress={onCancel}
          >
            {cancelText ?? t('NATIVE_BUTTON_CANCEL')}
          </ButtonGeneral>
        )}
        <ButtonGeneral
          size="big"
          color={accept.color}
          requireInternet={accept.requireInternet}
          disabled={accept.isDisabled}
          isLoading={accept.isBusy}
          style={styles.button}
          onPress={() => (accept.isBusy ? undefined : accept.onPress())}
        >
          {accept.text ?? t('NATIVE_BUTTON_CONTINUE')}
        </ButtonGeneral>
      </View>
    </PageFooter>
  );
};

/**
 * Both buttons share a row and grow to fill it. If the labels do not fit side by side, they wrap
 * and each fills its own row.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flexGrow: 1 },
});

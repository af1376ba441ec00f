import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useTexts } from '#/components/text';
import { colors, metrics } from '#/config/theme';

interface Props {
  /** "Continue" where nothing else is said. */
  accept: { text?: string; isDisabled?: boolean; isBusy?: boolean; onPress: () => unknown };
  onCancel?: () => unknown;
  /** "Cancel" where nothing else is said. */
  cancelText?: string;
  /** Stands above the two buttons. */
  children?: ReactNode;
}

/** The bar at the lower edge of a question beside the steps: no, or yes. */
export const Answers = ({ accept, onCancel, cancelText, children }: Props) => {
  const t = useTexts();
  return (
    <View style={styles.bar}>
      {children}
      <View style={styles.buttons}>
        {onCancel && (
          <ButtonGeneral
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
          disabled={accept.isDisabled}
          isLoading={accept.isBusy}
          style={styles.button}
          onPress={() => (accept.isBusy ? undefined : accept.onPress())}
        >
          {accept.text ?? t('NATIVE_BUTTON_CONTINUE')}
        </ButtonGeneral>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    gap: 12,
    padding: metrics.padding,
    backgroundColor: colors.WHITE,
    boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.08)',
  },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});

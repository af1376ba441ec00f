import { memo } from 'react';
import { StyleSheet } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import TranslateManager from '#/config/TranslateManager';
import { canRecognizeText } from '#/platform/text-recognition';
import type { FieldBinding } from './engine/Field';
import { FormUIInputText, type FormUIInputTextProps } from './FormUIInputText';

export const ScanIcon = ({ onPress }: { onPress: () => void }) =>
  canRecognizeText() ? (
    <Icon
      accessibilityLabel={TranslateManager.get('NATIVE_FORM_SCAN_CARD')}
      color="QV_BRAND_BLUE"
      lineHeight={20}
      name="CAMERA"
      onPress={onPress}
      size={20}
      style={styles.scan}
    />
  ) : null;

export interface FormUIInputCreditcardProps extends FormUIInputTextProps {
  showScanIcon?: boolean;
  onIconPress?: () => void;
}

const FormUIInputCreditcardView = ({
  showScanIcon = true,
  onIconPress = () => undefined,
  ...props
}: FormUIInputCreditcardProps & FieldBinding) => (
  <FormUIInputText {...props} isPaymentInput>
    {showScanIcon && <ScanIcon onPress={onIconPress} />}
  </FormUIInputText>
);

export const FormUIInputCreditcard = memo(FormUIInputCreditcardView);

const styles = StyleSheet.create({
  scan: { padding: 12, margin: -12 },
});

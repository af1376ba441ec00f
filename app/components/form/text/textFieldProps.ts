import type { ReactNode } from 'react';
import type { TextInputProps } from 'react-native';
import type { GlyphName } from '#/config/theme';
import type { AutoComplete } from './autoComplete';
import type { SpecialStyleRules } from './ReadOnlyText';
import type { FieldLabelProps } from './TextFieldFrame';
import type { TextTransformers } from './useTypedText';

export interface TextFieldProps extends FieldLabelProps, TextTransformers {
  /** Determines the default autofill and formatting. */
  name?: string;
  autoComplete?: AutoComplete;
  placeholder?: string;
  labelSuffix?: string;
  hint?: string;
  editable?: boolean;
  /**
   * Shows the value as read-only. By default, fields without a text input and without `onPress` are
   * read-only.
   */
  isLocked?: boolean;
  autoCorrect?: boolean;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  keyboardType?: TextInputProps['keyboardType'];
  clearButton?: boolean;
  clearButtonIsLight?: boolean;
  isPassword?: boolean;
  icon?: GlyphName | null;
  showRightIcons?: boolean;
  showValidationIcon?: boolean;
  checkMargin?: boolean;
  marginRightIconCheck?: number;
  specialStyleRules?: SpecialStyleRules;
  renderRightView?: ((shownText: string) => ReactNode) | null;
  children?: ReactNode;
  /** Excludes the field from session recordings. */
  isPaymentInput?: boolean;
  idInput?: string;
}

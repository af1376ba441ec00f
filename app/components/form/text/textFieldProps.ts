import type { ReactNode } from 'react';
import type { TextInputProps } from 'react-native';
import type { GlyphName } from '#/config/theme';
import type { AutoComplete } from './autoComplete';
import type { SpecialStyleRules } from './ReadOnlyText';
import type { FieldLabelProps } from './TextFieldFrame';
import type { TextTransformers } from './useTypedText';

/** What every text field of the app can be given, whatever holds its value. */
export interface TextFieldProps extends FieldLabelProps, TextTransformers {
  /** Tells the device and the browser what they may fill in. */
  name?: string;
  autoComplete?: AutoComplete;
  placeholder?: string;
  /** What screen readers say after the label. */
  labelSuffix?: string;
  /** What the field takes. It stands below as long as it is empty. */
  hint?: string;
  editable?: boolean;
  /** Whether nothing changes it here; of itself the field knows only what is typed or pressed in it. */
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
  /** How far the icons stand from the right end. */
  marginRightIconCheck?: number;
  specialStyleRules?: SpecialStyleRules;
  /** Draws something in the field's row, before the text. */
  renderRightView?: ((shownText: string) => ReactNode) | null;
  /** Further icons at the right. */
  children?: ReactNode;
  /** Keeps the field out of recordings of the session. */
  isPaymentInput?: boolean;
  idInput?: string;
}

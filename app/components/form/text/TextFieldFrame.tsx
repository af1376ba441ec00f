/*
 * Stacks a label, a row with the field's content and a footer. With `onPress` the whole stack
 * becomes one button; otherwise it is a plain view. The footer is passed in as a node and draws
 * the line with a hint or error below it.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, Text as NativeText, type TextStyle, View } from 'react-native';
import { Text } from '#/components/text';
import { MAX_FONT_SCALE } from '#/config/theme';
import { PressArea } from '#/platform/touch';
import { FieldErrorText } from '../FieldErrorText';
import { LabelFor } from './LabelFor';
import { styles } from './textField.styles';

export interface FieldLabelProps {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  renderLabelIcon?: (() => ReactNode) | null;
}

interface LabelProps extends FieldLabelProps {
  fieldId?: string;
}

/**
 * An empty label removes the whole row, including the icon from `renderLabelIcon`.
 */
const FieldLabel = ({ label, labelStyle, renderLabelIcon, fieldId }: LabelProps) =>
  label ? (
    <View style={styles.labelRow}>
      <LabelFor fieldId={fieldId}>
        <NativeText maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.label, labelStyle]}>
          {label}
        </NativeText>
      </LabelFor>
      {renderLabelIcon?.()}
    </View>
  ) : null;

/**
 * Where the line styles set the same property, the later one wins: focus over error, and error
 * over locked.
 */
const FieldFooterView = ({
  label,
  error,
  errorId,
  isFocused = false,
  isLocked = false,
  hint,
  hasErrorLine = Boolean(error),
}: {
  label?: string;
  error: string;
  errorId?: string;
  isFocused?: boolean;
  isLocked?: boolean;
  /**
   * A hint replaces the error text, so pass one only when there is no error.
   */
  hint?: string;
  /**
   * Can be set apart from `error`; if left out, the error line follows whether there is error
   * text.
   */
  hasErrorLine?: boolean;
}) => (
  <>
    <View
      style={[
        styles.line,
        isLocked && styles.noLine,
        hasErrorLine && styles.errorLine,
        isFocused && styles.focusedLine,
      ]}
    />
    {hint ? (
      <Text id={errorId} variant="caption" tone="secondary" style={styles.errorArea}>
        {hint}
      </Text>
    ) : (
      <FieldErrorText id={errorId} name={label} text={error} style={styles.errorArea} />
    )}
  </>
);

export const FieldFooter = memo(FieldFooterView);

interface Props extends LabelProps {
  /**
   * Used only together with `onPress`; the plain view ignores it.
   */
  accessibilityLabel?: string;
  onPress?: () => void;
  footer: ReactNode;
  children: ReactNode;
}

export const TextFieldFrame = ({
  accessibilityLabel,
  onPress,
  footer,
  children,
  ...label
}: Props) => {
  const content = (
    <>
      <FieldLabel {...label} />
      <View style={styles.row}>{children}</View>
      {footer}
    </>
  );
  return onPress ? (
    <PressArea aria-label={accessibilityLabel} onPress={onPress} role="button">
      {content}
    </PressArea>
  ) : (
    <View>{content}</View>
  );
};

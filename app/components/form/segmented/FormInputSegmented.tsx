import { memo, type ReactNode, useId } from 'react';
import { View } from 'react-native';
import { Text } from '#/components/text';
import TranslateManager, { type ValidationResult } from '#/config/TranslateManager';
import { FieldErrorText } from '../FieldErrorText';
import { useSwipe } from '../useSwipe';
import { InputSegmented } from './InputSegmented';
import { styles } from './segmented.styles';

interface Binding {
  input: { value?: unknown; onChange: (value: unknown) => void };
  meta: { error?: ValidationResult; touched?: boolean };
}

export interface FormInputSegmentedProps {
  label?: ReactNode;
  options: readonly { value: unknown; label: string }[];
  light?: boolean;
  isSwipable?: boolean;
  enabled?: boolean;
}

const FormInputSegmentedView = ({
  input,
  meta,
  label,
  options,
  light = false,
  isSwipable = false,
  enabled = true,
}: FormInputSegmentedProps & Binding) => {
  const isIndex =
    typeof input.value === 'number' && !options.some(({ value }) => value === input.value);
  const index = isIndex
    ? Number(input.value)
    : options.findIndex(({ value }) => value === input.value);

  const errorId = useId();
  const error = meta.touched ? meta.error : undefined;
  const swipe = useSwipe((step) => {
    const nextOption = options[index + step];
    if (isSwipable && enabled && nextOption) {
      input.onChange(nextOption.value);
    }
  });
  return (
    <View {...(isSwipable ? swipe : {})} style={styles.form}>
      {typeof label === 'string' && label ? (
        <Text variant="caption" tone="secondary" style={styles.label}>
          {label}
        </Text>
      ) : (
        label
      )}
      <InputSegmented
        accessibilityLabel={typeof label === 'string' ? label : undefined}
        enabled={enabled}
        errorId={error && errorId}
        light={light}
        onChange={(text) => {
          const selectedOption = options.find((option) => option.label === text);
          if (selectedOption) {
            input.onChange(selectedOption.value);
          }
        }}
        selectedIndex={index}
        values={options.map((option) => option.label)}
      />
      {error && (
        <FieldErrorText
          id={errorId}
          name={typeof label === 'string' ? label : undefined}
          text={TranslateManager.getWithValidation(error)}
          style={styles.error}
        />
      )}
    </View>
  );
};

export const FormInputSegmented = memo(FormInputSegmentedView);

/** Schema forms use this name. */
export const FormikUIInputSegmented = FormInputSegmented;

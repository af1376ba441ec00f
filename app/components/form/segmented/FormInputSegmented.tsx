import { memo, type ReactNode, useId } from 'react';
import { View } from 'react-native';
import { Text } from '#/components/text';
import TranslateManager, { type ValidationResult } from '#/config/TranslateManager';
import { FieldErrorText } from '../FieldErrorText';
import { useSwipe } from '../useSwipe';
import { InputSegmented } from './InputSegmented';
import { styles } from './segmented.styles';

/** What the choice needs of its form, whichever kind of form that is. */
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

/** A choice among a few options of a form, shown side by side. */
const FormInputSegmentedView = ({
  input,
  meta,
  label,
  options,
  light = false,
  isSwipable = false,
  enabled = true,
}: FormInputSegmentedProps & Binding) => {
  const isPosition =
    typeof input.value === 'number' && !options.some(({ value }) => value === input.value);
  const index = isPosition
    ? Number(input.value)
    : options.findIndex(({ value }) => value === input.value);

  const errorId = useId();
  const error = meta.touched ? meta.error : undefined;
  const swipe = useSwipe((step) => {
    const next = options[index + step];
    if (isSwipable && enabled && next) {
      input.onChange(next.value);
    }
  });
  return (
    <View {...(isSwipable ? swipe : {})} style={styles.form}>
      {typeof label === 'string' && label ? (
        <Text variant="caption" tone="quiet" style={styles.label}>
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
          const chosen = options.find((option) => option.label === text);
          if (chosen) {
            input.onChange(chosen.value);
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

/** Its name in schema forms. */
export const FormikUIInputSegmented = FormInputSegmented;

import { memo, type ReactNode, useEffect, useId, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text } from '#/components/text';
import TranslateManager, { type ValidationResult } from '#/config/TranslateManager';
import { metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import type { FieldBinding } from './engine/Field';
import { FieldErrorText } from './FieldErrorText';
import { VisualChecked } from './VisualChecked';

export interface FormInputCheckboxProps {
  label?: ReactNode;
  image?: ImageKey;
  /** False to never show an error. */
  checkMetaAndChanged?: boolean;
  disabled?: boolean;
  /** Checks the checkbox if the form has no value for it yet. */
  checked?: boolean;
}

interface Binding {
  input: Pick<FieldBinding['input'], 'value' | 'onChange'>;
  meta: { error?: ValidationResult; touched?: boolean; submitFailed?: boolean };
}

const FormInputCheckboxView = ({
  input,
  meta,
  label = '',
  image,
  checkMetaAndChanged = true,
  disabled = false,
  checked = false,
}: FormInputCheckboxProps & Binding) => {
  const [isChanged, setIsChanged] = useState(false);
  const applyDefault = useStableCallback(() => {
    if (checked && input.value === '') {
      input.onChange(true);
    }
  });
  useEffect(applyDefault, [applyDefault]);

  const toggle = () => {
    setIsChanged(true);
    input.onChange(!input.value);
  };
  // A text is announced with the checkbox. A label with links is read separately.
  const name = typeof label === 'string' ? label : undefined;
  const showsError = checkMetaAndChanged && meta.touched && (isChanged || meta.submitFailed);
  const error = showsError ? meta.error : undefined;
  const errorId = useId();
  return (
    <View>
      <View style={style.row}>
        <View style={style.box}>
          <VisualChecked
            accessibilityLabel={name}
            checked={Boolean(input.value)}
            disabled={disabled}
            errorId={error && errorId}
            onPress={toggle}
          />
        </View>
        {image && <Image accessible={false} source={images[image]} style={style.image} />}
        <Text
          aria-hidden={name !== undefined}
          onPress={disabled ? undefined : toggle}
          style={style.label}
          selectable={false}
          suppressHighlighting
          tone={disabled || (image && !input.value) ? 'secondary' : 'default'}
        >
          {label}
        </Text>
      </View>
      {error && (
        <FieldErrorText
          id={errorId}
          name={name}
          text={TranslateManager.getWithValidation(error)}
          style={style.error}
        />
      )}
    </View>
  );
};

const scaled = metrics.getScaledRoundedValue;

export const style = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginTop: scaled(10),
    marginBottom: scaled(20),
  },
  box: { marginRight: scaled(10) },
  image: { width: scaled(32), height: scaled(32), marginRight: scaled(10) },
  label: { flexGrow: 1, flexShrink: 1 },
  error: { marginBottom: scaled(20) },
});

export const FormInputCheckbox = memo(FormInputCheckboxView);

import { Fragment, memo, useId, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import TranslateManager from '#/config/TranslateManager';
import { colors, metrics } from '#/config/theme';
import type { FieldBinding } from '../engine/Field';
import { ReadOnlyText } from '../text/ReadOnlyText';
import { FieldFooter, TextFieldFrame } from '../text/TextFieldFrame';
import { ClearButton } from '../text/TextFieldIcons';
import { formUIDateInputOutputTransformer } from '../validation/transformers';
import {
  formatDateParts,
  type DatePart,
  type DateParts,
  getPartChoices,
  getPartPlaceholder,
  getPartAccessibilityLabel,
  getPartOrder,
  parseDateParts,
} from './dateParts';
import { PickerBox } from './PickerBox';

export interface FormUIInputDateProps {
  label?: string;
  editable?: boolean;
  outputTransformer?(text: string, previous: string): unknown;
}

interface DraftDateParts {
  /**
   * Form values for which the draft is valid: the current one, and the one to which the draft
   * changes it.
   */
  formValues: readonly unknown[];
  parts: DateParts;
}

/**
 * Stores incomplete dates, for which the form has no value. A draft ends when the form's value
 * changes for another reason.
 */
const useDateParts = (formValue: unknown) => {
  const [draft, setDraft] = useState<DraftDateParts>(() => ({
    formValues: [formValue],
    parts: parseDateParts(formValue),
  }));
  const isDraftValid = draft.formValues.includes(formValue);
  const parts = isDraftValid ? draft.parts : parseDateParts(formValue);
  if (!isDraftValid || (draft.formValues.length > 1 && formValue === draft.formValues[1])) {
    setDraft({ formValues: [formValue], parts });
  }
  const setParts = (next: DateParts, nextFormValue: unknown) =>
    setDraft({
      formValues: nextFormValue === formValue ? [formValue] : [formValue, nextFormValue],
      parts: next,
    });
  return [parts, setParts] as const;
};

const FormUIInputDateView = ({
  input,
  meta,
  label = '',
  editable = true,
  outputTransformer = formUIDateInputOutputTransformer,
}: FormUIInputDateProps & FieldBinding) => {
  const [parts, setParts] = useDateParts(input.value);

  const selectPart = (part: DatePart, value: string) => {
    const next = { ...parts, [part]: value };
    const text = formatDateParts(next);
    const date = text === undefined ? input.value : outputTransformer(text, '');
    setParts(next, date);
    if (date !== input.value) {
      input.onChange(date);
    }
  };
  const clear = () => {
    setParts(parseDateParts(''), '');
    input.onChange('');
  };
  const dateText = formatDateParts(parts);
  const error = meta.error && (dateText || meta.touched) ? meta.error : undefined;
  const fieldId = useId();
  const errorId = `${fieldId}error`;

  return (
    <TextFieldFrame
      footer={
        <FieldFooter
          label={label}
          error={error ? TranslateManager.getWithValidation(error, { data: '' }) : ''}
          errorId={errorId}
          isLocked={!editable}
        />
      }
      fieldId={editable ? fieldId : undefined}
      label={label}
    >
      {editable ? (
        <>
          <View style={styles.boxes}>
            {getPartOrder().map((part, index) => (
              <Fragment key={part}>
                {index > 0 && (
                  <Text aria-hidden style={styles.separator}>
                    /
                  </Text>
                )}
                <PickerBox
                  accessibilityLabel={`${label}: ${getPartAccessibilityLabel(part)}`}
                  choices={getPartChoices(part, parts, input.name)}
                  errorId={error && errorId}
                  id={index === 0 ? fieldId : undefined}
                  onPick={(value) => selectPart(part, value)}
                  placeholder={getPartPlaceholder(part)}
                  value={parts[part]}
                />
              </Fragment>
            ))}
          </View>
          {Object.values(parts).some(Boolean) && (
            <View style={styles.clearButton}>
              <ClearButton onPress={clear} />
            </View>
          )}
        </>
      ) : (
        <ReadOnlyText isLocked placeholder="" text={dateText ?? ''} />
      )}
    </TextFieldFrame>
  );
};

const styles = StyleSheet.create({
  clearButton: { marginLeft: metrics.getScaledRoundedValue(12) },
  boxes: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  separator: { marginHorizontal: metrics.getScaledRoundedValue(12), color: colors.GREY },
});

export const FormUIInputDateProfile = memo(FormUIInputDateView);

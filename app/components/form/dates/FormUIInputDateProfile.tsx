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
  /** The form's values that these parts belong to: the one at hand, and the one they are about to become. */
  formValues: readonly unknown[];
  parts: DateParts;
}

/** Parts in the making belong to the person, until the form's value is another than the one they led to. */
const useDateParts = (stored: unknown) => {
  const [held, setHeld] = useState<DraftDateParts>(() => ({
    formValues: [stored],
    parts: parseDateParts(stored),
  }));
  const isOwn = held.formValues.includes(stored);
  const parts = isOwn ? held.parts : parseDateParts(stored);
  if (!isOwn || (held.formValues.length > 1 && stored === held.formValues[1])) {
    setHeld({ formValues: [stored], parts });
  }
  return [parts, setHeld] as const;
};

/** A date of a form chosen with three small pickers, in the order of the language. */
const FormUIInputDateView = ({
  input,
  meta,
  label = '',
  editable = true,
  outputTransformer = formUIDateInputOutputTransformer,
}: FormUIInputDateProps & FieldBinding) => {
  const [parts, setHeld] = useDateParts(input.value);

  const pick = (part: DatePart, value: string) => {
    const next = { ...parts, [part]: value };
    const text = formatDateParts(next);
    const date = text === undefined ? input.value : outputTransformer(text, '');
    setHeld({ formValues: date === input.value ? [date] : [input.value, date], parts: next });
    if (date !== input.value) {
      input.onChange(date);
    }
  };
  const clear = () => {
    setHeld({ formValues: [input.value, ''], parts: parseDateParts('') });
    input.onChange('');
  };
  const wholeDate = formatDateParts(parts);
  const error = meta.error && (wholeDate || meta.touched) ? meta.error : undefined;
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
                  <Text aria-hidden style={styles.stroke}>
                    /
                  </Text>
                )}
                <PickerBox
                  accessibilityLabel={`${label}: ${getPartAccessibilityLabel(part)}`}
                  choices={getPartChoices(part, parts, input.name)}
                  errorId={error && errorId}
                  id={index === 0 ? fieldId : undefined}
                  onPick={(value) => pick(part, value)}
                  placeholder={getPartPlaceholder(part)}
                  value={parts[part]}
                />
              </Fragment>
            ))}
          </View>
          {Object.values(parts).some(Boolean) && (
            <View style={styles.cross}>
              <ClearButton onPress={clear} />
            </View>
          )}
        </>
      ) : (
        <ReadOnlyText isLocked placeholder="" text={wholeDate ?? ''} />
      )}
    </TextFieldFrame>
  );
};

const styles = StyleSheet.create({
  cross: { marginLeft: metrics.getScaledRoundedValue(12) },
  // In large letters the year goes below.
  boxes: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  stroke: { marginHorizontal: metrics.getScaledRoundedValue(12), color: colors.GREY },
});

export const FormUIInputDateProfile = memo(FormUIInputDateView);

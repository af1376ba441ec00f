import { memo, useId } from 'react';
import { type DimensionValue, Platform, StyleSheet, View } from 'react-native';
import Touchable from '#/components/controls/touchable/Touchable';
import { getHitSlop } from '#/components/controls/touchable/getHitSlop';
import { useStableCallback } from '#/components/page/useStableCallback';
import { Text } from '#/components/text';
import TranslateManager, { type ValidationResult } from '#/config/TranslateManager';
import { colors, scaleWithFont, metrics } from '#/config/theme';
import type { FieldBinding } from './engine/Field';
import { FieldErrorText } from './FieldErrorText';
import { getOptionWidth } from './getOptionWidth';
import { getErrorAccessibilityProps } from './text/getErrorAccessibilityProps';
import { styles as field } from './text/textField.styles';

interface OptionProps {
  title: string;
  index?: number;
  isSelected?: boolean;
  disabled?: boolean;
  flexBasis?: DimensionValue;
  onSelectHandler?: (index: number) => void;
}

export const SelectableOption = memo(
  ({
    title,
    index = 0,
    isSelected = false,
    disabled = false,
    flexBasis,
    onSelectHandler,
  }: OptionProps) => (
    <Touchable
      aria-checked={isSelected}
      disabled={disabled}
      hitSlop={getHitSlop(HEIGHT - 2)}
      onPress={() => onSelectHandler?.(index)}
      role="radio"
      style={[
        styles.option,
        isSelected && styles.selectedOption,
        flexBasis !== undefined && { flexBasis, minWidth: getMinOptionWidth(title) },
      ]}
    >
      <View style={[styles.marker, isSelected && styles.selectedMarker]}>
        <View style={styles.dot} />
      </View>
      <Text variant="strong" tone={isSelected ? 'inverse' : 'secondary'} style={styles.title}>
        {title}
      </Text>
    </Touchable>
  ),
);

export interface SelectableGroupProps {
  label?: string;
  options: readonly { key: string | number; value: unknown; label: string }[];
  enabled?: boolean;
}

interface Binding {
  input: Pick<FieldBinding['input'], 'value' | 'onChange'>;
  meta: { error?: ValidationResult; touched?: boolean };
}

const SelectableGroupView = ({
  input,
  meta,
  label = '',
  options,
  enabled = true,
}: SelectableGroupProps & Binding) => {
  const selectOption = useStableCallback((index: number) => input.onChange(options[index]!.value));
  const errorId = useId();
  const error = meta.touched ? meta.error : undefined;
  return (
    <View {...getErrorAccessibilityProps(error && errorId)} aria-label={label} role="radiogroup">
      {label !== '' && (
        <Text variant="caption" tone="secondary" style={styles.label}>
          {label}
        </Text>
      )}
      <View style={styles.options}>
        {options.map((option, index) => (
          <SelectableOption
            key={option.key}
            disabled={!enabled}
            index={index}
            isSelected={option.value === input.value}
            flexBasis={getOptionWidth(options.length)}
            onSelectHandler={selectOption}
            title={option.label}
          />
        ))}
      </View>
      <FieldErrorText
        id={errorId}
        name={label}
        text={error ? TranslateManager.getWithValidation(error) : ''}
        style={field.errorArea}
      />
    </View>
  );
};

export const SelectableGroup = memo(SelectableGroupView);

const scaled = metrics.getScaledRoundedValue;
const HEIGHT = scaled(30);
const MARKER = scaled(15);
const BESIDE_MARKER = scaled(10);
const SIDE = scaled(16);
const AVERAGE_LETTER_WIDTH = metrics.scale(7.5);

/**
 * Returns the minimum width of an option. With a large font scale, an option wraps to its own line
 * if its longest word does not fit beside another option.
 */
const getMinOptionWidth = (title: string): DimensionValue => {
  // Browsers calculate this width from the text. Phones would break the word instead.
  if (Platform.OS === 'web') return 'auto';
  const longest = Math.max(...title.split(' ').map(({ length }) => length));
  return scaleWithFont(longest * AVERAGE_LETTER_WIDTH) + MARKER + BESIDE_MARKER + 2 * (SIDE + 1);
};

const styles = StyleSheet.create({
  label: { marginBottom: scaled(12) },
  // The press areas of two rows meet in the middle of the gap.
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaled(10), rowGap: 14 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    flexGrow: 1,
    maxWidth: '100%',
    minHeight: HEIGHT,
    paddingVertical: scaled(4),
    paddingHorizontal: SIDE,
    borderWidth: 1,
    borderRadius: scaled(20),
    borderColor: colors.GREY_LIGHT,
  },
  selectedOption: { borderColor: colors.QV_BRAND_BLUE, backgroundColor: colors.QV_BRAND_BLUE },
  marker: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MARKER,
    height: MARKER,
    marginRight: BESIDE_MARKER,
    borderWidth: 1,
    borderRadius: scaled(8),
    borderColor: colors.GREY_LIGHT,
  },
  selectedMarker: { borderColor: colors.WHITE, backgroundColor: colors.QV_BRAND_BLUE },
  dot: {
    width: scaled(8),
    height: scaled(8),
    borderRadius: scaled(4),
    backgroundColor: colors.WHITE,
  },
  title: { flexShrink: 1 },
});

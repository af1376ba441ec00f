import { memo, type ReactNode, useState } from 'react';
import { PanResponder, Text, View } from 'react-native';
import TranslateManager from '#/config/TranslateManager';
import type { FieldBinding } from '../engine/Field';
import { useStableCallback } from '../useStableCallback';
import { InputSegmented } from './InputSegmented';
import { styles } from './segmented.styles';

export interface FormInputSegmentedProps {
  label?: ReactNode;
  options: readonly { value: unknown; label: string }[];
  light?: boolean;
  isSwipable?: boolean;
  enabled?: boolean;
}

const SWIPE_SPEED = 0.3;
const SWIPE_DRIFT = 80;

/** Tells +1 for a swipe to the right and -1 for one to the left. */
const useSwipe = (onSwipe: (step: 1 | -1) => void) => {
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy),
      onPanResponderRelease: (_event, { vx, dx, dy }) => {
        if (Math.abs(vx) > SWIPE_SPEED && Math.abs(dy) < SWIPE_DRIFT) {
          onSwipe(dx > 0 ? 1 : -1);
        }
      },
    }),
  );
  return responder.panHandlers;
};

/** A choice among a few options of a form, shown side by side. */
const FormInputSegmentedView = ({
  input,
  meta,
  label,
  options,
  light = false,
  isSwipable = false,
  enabled = true,
}: FormInputSegmentedProps & FieldBinding) => {
  const isPosition =
    typeof input.value === 'number' && !options.some(({ value }) => value === input.value);
  const index = isPosition
    ? Number(input.value)
    : options.findIndex(({ value }) => value === input.value);

  const swipe = useSwipe(
    useStableCallback((step) => {
      const next = options[index + step];
      if (isSwipable && enabled && next) {
        input.onChange(next.value);
      }
    }),
  );
  return (
    <View {...(isSwipable ? swipe : {})} style={styles.form}>
      {typeof label === 'string' ? <Text style={styles.label}>{label}</Text> : label}
      <InputSegmented
        enabled={enabled}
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
      {meta.error && meta.touched && (
        <Text aria-live="polite" style={styles.error}>
          {TranslateManager.getWithValidation(meta.error)}
        </Text>
      )}
    </View>
  );
};

export const FormInputSegmented = memo(FormInputSegmentedView);

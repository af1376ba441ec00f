/*
 * Lets the user pick a day with the system's picker, on top of whatever field the caller passes as
 * children. On Android an invisible picker lies over the field and takes the press itself; on
 * other platforms the field is a button that opens a sheet with the picker. Both ways render Days
 * and report the choice through onSelect.
 */
import { Picker } from '@react-native-picker/picker';
import { useState } from 'react';
import { Modal, Platform, Pressable, StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';

import type { DayPickerProps } from '.';

type ListProps = Omit<DayPickerProps, 'children'>;

/** Screen readers read only this label of the picker. */
const getPickerLabel = ({ label, options, value }: ListProps): string =>
  [label, options.find((option) => option.value === value)?.text].join(', ');

/**
 * The same label goes to screen readers with the chosen option added, for example "Day, Today".
 */
const Days = ({ isInvisible, ...list }: ListProps & { isInvisible?: boolean }) => {
  const { label, options, value, onSelect } = list;
  return (
    <Picker
      accessibilityLabel={getPickerLabel(list)}
      onValueChange={onSelect}
      prompt={label}
      selectedValue={value}
      style={isInvisible && styles.invisible}
    >
      {options.map((option) => (
        <Picker.Item key={option.value} label={option.text} value={option.value} />
      ))}
    </Picker>
  );
};

/**
 * A choice is reported as soon as the picker changes, so the button, the backdrop and a close
 * request from the system merely close the sheet and undo nothing.
 */
const Sheet = ({ onClose, ...list }: ListProps & { onClose: () => void }) => {
  const t = useTranslations();
  return (
    <Modal animationType="slide" onRequestClose={onClose} transparent visible>
      <Pressable aria-hidden onPress={onClose} style={styles.backdrop} />
      <View style={styles.panel}>
        <View style={styles.bar}>
          <Touchable onPress={onClose} style={styles.done}>
            <Text variant="title" tone="link">
              {t('NATIVE_FLIGHTSTATUS_DONE')}
            </Text>
          </Touchable>
        </View>
        <Days {...list} />
      </View>
    </Modal>
  );
};

/**
 * On Android the children are hidden from screen readers, because the picker above them already
 * reads out the label and value. The open state is used on the other platforms alone.
 */
export const DayPicker = ({ children, ...list }: DayPickerProps) => {
  const [isOpen, setIsOpen] = useState(false);
  if (Platform.OS === 'android') {
    return (
      <View>
        <View importantForAccessibility="no-hide-descendants">{children}</View>
        <Days {...list} isInvisible />
      </View>
    );
  }
  return (
    <>
      <Pressable aria-label={getPickerLabel(list)} onPress={() => setIsOpen(true)} role="button">
        {children}
      </Pressable>
      {isOpen && <Sheet {...list} onClose={() => setIsOpen(false)} />}
    </>
  );
};

/**
 * The invisible picker must fill the field, since its area is what receives the press. The
 * backdrop takes the space above the panel.
 */
const styles = StyleSheet.create({
  invisible: { ...StyleSheet.absoluteFill, opacity: 0 },
  backdrop: { flex: 1 },
  panel: { height: metrics.scale(250), backgroundColor: colors.GREY_LIGHT_EXTRA },
  bar: { alignItems: 'flex-end', backgroundColor: colors.WHITE },
  done: { justifyContent: 'center', minHeight: 44, paddingHorizontal: metrics.padding },
});

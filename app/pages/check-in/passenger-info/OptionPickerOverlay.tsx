import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Touchable from '#/components/controls/touchable/Touchable';
import { VisualChecked } from '#/components/form/VisualChecked';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { NameAndDetail, useTranslations } from '#/components/text';
import { colors, type GlyphName } from '#/config/theme';

interface Option {
  name: string;
  detail?: string;
}

interface Props<Item extends Option> {
  title: string;
  icon: GlyphName;
  items: readonly Item[];
  onSelect: (item: Item) => void;
  onClose: () => void;
}

export const OptionPickerOverlay = <Item extends Option>(props: Props<Item>) => {
  const { title, icon, items, onSelect, onClose } = props;
  const t = useTranslations();
  const [selected, setSelected] = useState<Item>();
  const confirm = () => {
    if (selected) onSelect(selected);
    onClose();
  };
  return (
    <OverlayModalWrapper visible title={title} icon={icon} iconSize={28} onPress={onClose}>
      <View role="radiogroup" aria-label={title} style={styles.list}>
        {items.map((item, index) => {
          const isSelected = item === selected;
          return (
            <Touchable
              key={index}
              role="radio"
              aria-checked={isSelected}
              accessibilityLabel={[item.name, item.detail].filter(Boolean).join(', ')}
              onPress={() => setSelected(item)}
              style={[styles.row, index > 0 && styles.next]}
            >
              <VisualChecked radio checked={isSelected} />
              <NameAndDetail {...item} style={styles.text} />
            </Touchable>
          );
        })}
      </View>
      <ButtonGeneral size="big" disabled={!selected} style={styles.button} onPress={confirm}>
        {t('NATIVE_OVERLAY_SAVED_PASSENGER_INFO_OK')}
      </ButtonGeneral>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.GREY_LIGHT },
  text: { flex: 1 },
  button: { margin: 20 },
});

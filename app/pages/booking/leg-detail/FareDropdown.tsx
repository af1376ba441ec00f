import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { colors, scaleWithFont } from '#/config/theme';
import { images } from '#/config/theme/images';
import { faresAndIcons, getFareStyle } from '#/models/booking/brandedFareStyles';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';
import { ModalWindow } from '#/platform/navigation';
import { PressArea } from '#/platform/touch';

import { generateTitles } from '../shared/fares';

interface FareProps {
  leg: Leg;
  family: FareType;
}

const Fare = ({ leg, family }: FareProps) => {
  const isLight = family === 'FIRST_FL' && leg.hasAllAltivaLightSegments();
  const { cartTitle } = generateTitles({
    segments: leg.segments?.collection ?? [],
    fareType: family,
  });
  return (
    <>
      <Image
        source={isLight ? images.ALTIVA_LIGHT_FARE_ICON : faresAndIcons[family]}
        resizeMode="contain"
        style={styles.image}
      />
      <Text
        variant="title"
        color={getFareStyle(family).accent}
        numberOfLines={1}
        style={styles.name}
      >
        {cartTitle}
      </Text>
    </>
  );
};

interface Props {
  leg: Leg;
  families: readonly FareType[];
  value: FareType;
  onSelect: (family: FareType) => void;
}

export const FareDropdown = ({ leg, families, value, onSelect }: Props) => {
  const t = useTranslations();
  const fieldRef = useRef<View>(null);
  const [menuPosition, setMenuPosition] = useState<{ top: number; left: number; width: number }>();
  const others = families.filter((family) => family !== value);
  const close = () => setMenuPosition(undefined);
  const open = () =>
    fieldRef.current?.measureInWindow((left, y, width, height) =>
      setMenuPosition({ top: y + height, left, width }),
    );
  return (
    <View ref={fieldRef} collapsable={false} style={styles.container}>
      <Touchable
        aria-expanded={menuPosition !== undefined}
        disabled={others.length === 0}
        onPress={open}
        style={styles.touchable}
      >
        <View style={[styles.field, menuPosition && styles.open]}>
          <Fare leg={leg} family={value} />
          {others.length > 0 && (
            <View style={menuPosition && styles.rotated}>
              <Icon name="ARROW_DOWN" color="QV_RED" size={10} lineHeight={20} />
            </View>
          )}
        </View>
        <Text variant="caption" style={styles.label}>
          {t('NATIVE_FARE_TITLE')}
        </Text>
      </Touchable>
      <ModalWindow
        isOpen={menuPosition !== undefined}
        label={t('NATIVE_FARE_TITLE')}
        onBack={close}
      >
        <PressArea
          accessible={false}
          tabIndex={-1}
          aria-hidden
          onPress={close}
          onPressOpacity={1}
          style={styles.backdrop}
        />
        <View style={[styles.list, menuPosition]}>
          {others.map((family) => (
            <Touchable
              key={family}
              onPress={() => {
                close();
                onSelect(family);
              }}
              style={styles.row}
            >
              <Fare leg={leg} family={family} />
            </Touchable>
          ))}
        </View>
      </ModalWindow>
    </View>
  );
};

const LABEL_OFFSET = scaleWithFont(8);

const styles = StyleSheet.create({
  container: { width: scaleWithFont(182), maxWidth: '100%' },
  touchable: { paddingTop: LABEL_OFFSET },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: scaleWithFont(40),
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.WHITE,
  },
  open: {
    borderColor: colors.QV_LIGHT_BLUE,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  label: {
    position: 'absolute',
    top: 0,
    left: 10,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: colors.WHITE,
  },
  rotated: { transform: [{ rotate: '180deg' }] },
  image: { width: 17, height: 17 },
  name: { flex: 1 },
  backdrop: { flex: 1 },
  list: {
    position: 'absolute',
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: colors.QV_LIGHT_BLUE,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: colors.WHITE,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
});

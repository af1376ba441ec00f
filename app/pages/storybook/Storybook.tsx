import { useRef } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';

import { VisualChecked } from '#/components/form/VisualChecked';
import { Touchable } from '#/components/touchable';
import { closeNavigationButton } from '#/config/tabs';
import { colors, fonts, IconGlyphs } from '#/config/theme';

import ProgressCircle, { type ProgressCircleHandle } from './ProgressCircle';

const glyphNames = Object.keys(IconGlyphs);

const Samples = () => {
  const ring = useRef<ProgressCircleHandle>(null);
  return (
    <View style={styles.samples}>
      <Text style={styles.caption}>VisualChecked</Text>
      <VisualChecked radio checked />
      <VisualChecked radio />
      <Touchable onPress={() => ring.current?.animate()} style={styles.button}>
        <Text style={styles.caption}>{'SVG <--click me!!'}</Text>
      </Touchable>
      <ProgressCircle ref={ring} color="#dcc087" total={50000} number={20000} />
      <Text style={styles.caption}>List Icons</Text>
    </View>
  );
};

/** Components outside their flows, for developers to look at. */
const Storybook = () => (
  <FlatList
    data={glyphNames}
    keyExtractor={(name) => name}
    ListHeaderComponent={Samples}
    style={styles.page}
    renderItem={({ item: name }) => (
      <View style={styles.row}>
        <Text style={styles.name}>{name} | </Text>
        <Text style={styles.glyph}>{IconGlyphs[name]}</Text>
      </View>
    )}
  />
);

Storybook.navigatorOptions = { title: 'Storybook' };
Storybook.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default Storybook;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  samples: { padding: 16, gap: 12 },
  caption: { color: colors.QV_BRAND_BLUE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM, fontSize: 16 },
  button: { minHeight: 44, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 16 },
  name: { fontSize: 14, color: colors.GREY },
  glyph: { fontFamily: fonts.NORV_ICON, fontSize: 40, color: colors.QV_LIGHT_BLUE },
});

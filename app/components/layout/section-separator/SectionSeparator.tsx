/*
 * Draws a line of the thinnest height that the device can show, stretched across its parent even
 * if that aligns its children differently.
 */
import { StyleSheet, View } from 'react-native';

import { type ColorKey, colors } from '#/config/theme';

/** A thin line between two sections. */
const SectionSeparator = ({ color = 'GREY_LIGHT' }: { color?: ColorKey }) => (
  <View style={[styles.line, { backgroundColor: colors[color] }]} />
);

const styles = StyleSheet.create({
  line: { alignSelf: 'stretch', height: StyleSheet.hairlineWidth },
});

export default SectionSeparator;

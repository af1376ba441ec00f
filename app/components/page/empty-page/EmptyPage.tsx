import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';

/** Stands in place of a list that holds nothing, with words on what to do. */
const EmptyPage = ({ text }: { text: string }) => (
  <View style={styles.page}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

export default EmptyPage;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.WHITE,
  },
  text: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: metrics.fontXLarge,
    textAlign: 'center',
  },
});

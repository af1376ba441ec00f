import { StyleSheet } from 'react-native';

import { metrics } from '#/config/theme';

export const slideStyles = StyleSheet.create({
  intro: { maxWidth: metrics.width * 0.75 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 12 },
  button: { paddingHorizontal: 28 },
  mark: { width: 50, height: 50 },
  legal: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44, marginBottom: -12 },
  underlined: { textDecorationLine: 'underline' },
});

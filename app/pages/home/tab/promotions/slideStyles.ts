import { StyleSheet } from 'react-native';

export const slideStyles = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 12 },
  button: { paddingHorizontal: 28 },
  mark: { width: 50, height: 50 },
  legal: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  underlined: { textDecorationLine: 'underline' },
});

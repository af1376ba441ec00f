import { StyleSheet } from 'react-native';

export const styles = StyleSheet.create({
  section: { gap: 8 },
  receipt: { gap: 16 },
  address: { gap: 8, marginTop: 8 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});

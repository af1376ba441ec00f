import { StyleSheet } from 'react-native';

export const styles = StyleSheet.create({
  section: { gap: 8 },
  date: { marginBottom: 8 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});

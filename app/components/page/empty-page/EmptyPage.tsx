import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors } from '#/config/theme';

/** Stands in place of a list that holds nothing, with words on what to do. */
const EmptyPage = ({ text }: { text: string }) => (
  <View style={styles.page}>
    <Text variant="heading" center>
      {text}
    </Text>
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
});

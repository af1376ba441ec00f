/*
 * A sample page of fare terms: a note on top, then blocks of filler text of different lengths,
 * with no data from outside.
 */
import { StyleSheet, View } from 'react-native';

import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import { colors, metrics } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SAMPLE_FARES_TERMS: NoProps;
  }
}

/**
 * The space at the end keeps the sentences apart when repeat joins them.
 */
const SENTENCE = 'Lorem ipsum dolor sit amet, consectetur adipiscing elit. ';

/**
 * Sentences in each block, one block per number: the first has 2, the last 6. The list is fixed,
 * which is why the index can serve as key.
 */
const sentenceCounts = [2, 4, 1, 4, 2, 6];

const FaresTerms = () => (
  <Page background="white" padded={false}>
    <View style={styles.note}>
      <Text variant="caption">
        Note - The following text is informational and it&apos;s not validated for autopricing
      </Text>
    </View>
    <View style={styles.terms}>
      {sentenceCounts.map((length, index) => (
        <View key={index} style={styles.item}>
          <Text variant="title">Classic Fare</Text>
          <Text tone="secondary" variant="caption">
            {SENTENCE.repeat(length)}
          </Text>
        </View>
      ))}
    </View>
  </Page>
);

FaresTerms.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };
FaresTerms.navigatorOptions = createTopBar({
  title: 'NATIVE_FARES_TERMS_PAGE_TITLE',
  showClose: true,
});

export default FaresTerms;

const styles = StyleSheet.create({
  note: { padding: metrics.padding, backgroundColor: colors.GREY_ALPHA_10 },
  terms: { gap: 20, padding: metrics.padding },
  item: {
    gap: 5,
    paddingBottom: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_ALPHA_30,
  },
});

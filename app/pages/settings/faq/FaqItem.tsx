import { StyleSheet, View } from 'react-native';

import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import Markdown from '#/components/content/markdown/Markdown';
import { animateNextLayout } from '#/components/page/motion/useLayoutAnimationState';
import { colors } from '#/config/theme';

import type { Question } from './questions';

interface Props {
  item: Question;
  isOpen: boolean;
  onPress: () => void;
}

export const FaqItem = ({ item, isOpen, onPress }: Props) => (
  <View style={styles.item}>
    <ExpandableBox
      title={item.title}
      expanded={isOpen}
      onToggle={() => {
        animateNextLayout();
        onPress();
      }}
    >
      <View style={styles.answer}>
        <Markdown styles={{ paragraph: styles.text, listItem: styles.text }}>{item.text}</Markdown>
      </View>
    </ExpandableBox>
  </View>
);

const styles = StyleSheet.create({
  item: {
    paddingVertical: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT,
  },
  answer: { paddingBottom: 16, paddingRight: 25 },
  text: { color: colors.GREY },
});

import { StyleSheet, View } from 'react-native';

import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';

import { ButtonGeneral } from './button-general/ButtonGeneral';

interface Answer {
  text: string;
  onPress: () => unknown;
}

interface Props {
  yes: Answer;
  no: Answer;
  /** The answer is being saved: neither counts again. */
  isBusy?: boolean;
}

/** Two answers of equal width. In large letters they stand below one another. */
export const YesNoButtons = ({ yes, no, isBusy = false }: Props) => (
  <View style={styles.answers}>
    <ButtonGeneral
      size="big"
      type="outline"
      color="QV_LIGHT_BLUE_ALT"
      borderColor="GREY_LIGHT_EXTRA"
      style={flexWithMinTextWidth}
      onPress={() => (isBusy ? undefined : no.onPress())}
    >
      {no.text}
    </ButtonGeneral>
    <ButtonGeneral
      size="big"
      isLoading={isBusy}
      style={flexWithMinTextWidth}
      onPress={() => (isBusy ? undefined : yes.onPress())}
    >
      {yes.text}
    </ButtonGeneral>
  </View>
);

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});

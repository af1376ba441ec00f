import { StyleSheet } from 'react-native';

import { ButtonGeneral } from './button-general';
import { Link } from './link';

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

/** How a booking asks: the button takes what is offered, the link below it goes on without. */
export const YesOrNo = ({ yes, no, isBusy = false }: Props) => (
  <>
    <ButtonGeneral
      size="big"
      isLoading={isBusy}
      onPress={() => (isBusy ? undefined : yes.onPress())}
    >
      {yes.text}
    </ButtonGeneral>
    <Link
      underline
      onPress={() => (isBusy ? undefined : no.onPress())}
      containerStyles={styles.link}
    >
      {no.text}
    </Link>
  </>
);

const styles = StyleSheet.create({ link: { alignSelf: 'center' } });

import { StyleSheet } from 'react-native';

import Icon from '#/components/controls/icon/Icon';

import { FallingView } from './FallingView';

export const ScrollHintArrow = ({ isCurrent = true }: { isCurrent?: boolean }) => (
  <FallingView isFalling={isCurrent} style={styles.arrow}>
    <Icon name="ARROW_QV_DOWN" color="WHITE" size={25} lineHeight={25} />
  </FallingView>
);

const styles = StyleSheet.create({
  arrow: { position: 'absolute', bottom: 20, alignSelf: 'center', pointerEvents: 'none' },
});

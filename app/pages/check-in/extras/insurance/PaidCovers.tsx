import { StyleSheet, View } from 'react-native';

import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { Text, useTexts } from '#/components/text';

import { COVER_CODES, type Insured } from './covers';
import { COVER_TITLES, plain } from './titles';

interface Props {
  people: readonly Insured[];
  isVisible: boolean;
  onClose: () => void;
}

/** Who has which insurance, once it is paid. */
export const PaidCovers = ({ people, isVisible, onClose }: Props) => {
  const t = useTexts();
  const paid = COVER_CODES.map((code) => ({
    code,
    names: people
      .filter(({ covers }) => covers.some((cover) => cover.code === code && cover.isPaid))
      .map(({ name }) => name),
  })).filter(({ names }) => names.length > 0);
  return (
    <OverlayModalWrapper visible={isVisible} title={t('NATIVE_PI_DETAIL_TITLE')} onPress={onClose}>
      <View style={styles.body}>
        <Text>{t('NATIVE_PI_DETAIL_DESC')}</Text>
        {paid.map(({ code, names }) => (
          <View key={code}>
            <Text variant="strong" tone="good">
              {plain(t(COVER_TITLES[code]))}
            </Text>
            <Text>{names.join(', ')}</Text>
          </View>
        ))}
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({ body: { gap: 12, padding: 20 } });

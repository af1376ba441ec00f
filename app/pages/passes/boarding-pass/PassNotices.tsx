import { StyleSheet, View } from 'react-native';

import Markdown from '#/components/content/markdown/Markdown';
import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { tones, useTranslations } from '#/components/text';
import { fonts } from '#/config/theme';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

const CORPORATE_ZONE = '2';

const capitalize = (name = ''): string =>
  name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();

interface Props {
  pass: BoardingPassUIModel;
  pnr?: PNRUIModel | null;
}

/** Benefits at the gate that the traveler's company has arranged. */
export const PassNotices = ({ pass, pnr }: Props) => {
  const t = useTranslations();
  const company = pass.zone === CORPORATE_ZONE && pnr?.clid?.b2BMessage ? pnr.clid : undefined;
  const messages = [
    company?.b2BCompanyBrand &&
      t('NATIVE_CKN_B2B2C_PRIORITY_BOARDING_PERSONALIZED_APP_COPY', {
        company: capitalize(company.b2bCompanyName),
      }),
    company?.b2BGenericMessage && t('NATIVE_CKN_B2B2C_PRIORITY_BOARDING_GENERIC_APP_COPY'),
  ].filter(Boolean);
  if (messages.length === 0) return null;
  return (
    <Card padding={16} style={styles.card}>
      <Icon name="GIFT" color="QV_GREEN" size={20} lineHeight={20} />
      <View style={styles.text}>
        <Markdown styles={{ em: styles.benefit }}>{messages.join('\n\n')}</Markdown>
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  text: { flex: 1 },
  benefit: { ...tones.success, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM, fontStyle: 'normal' },
});

import { StyleSheet, View } from 'react-native';

import { Markdown } from '#/components/content/markdown';
import { ButtonGeneral } from '#/components/controls/button-general';
import { getSite, openAddress } from '#/platform/open-address';

import type { PartnerNotice } from './partnerNotice';

/** Names the airline that checks the travellers in, and leads to its site in the browser. */
export const PartnerCheckIn = ({ text, link }: PartnerNotice) => (
  <View style={styles.notice}>
    <Markdown>{text}</Markdown>
    <ButtonGeneral
      color="QV_LIGHT_BLUE"
      iconColor="QV_LIGHT_BLUE"
      iconRight="EXTERNAL"
      onPress={() => openAddress(link)}
      size="big"
      type="outline"
    >
      {getSite(link)}
    </ButtonGeneral>
  </View>
);

const styles = StyleSheet.create({ notice: { gap: 12 } });

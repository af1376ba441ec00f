import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { AmountRow } from '#/components/layout/AmountRow';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { useIsBusy } from '#/flows/engine/busyScreens';

import { Benefit } from '#/components/seat-map/Benefit';

interface Props {
  title: string;
  children: ReactNode;
  price: { name: string; amount: string };
  accept: string;
  decline: string;
  onAccept: () => unknown;
  onClose: () => void;
}

export const FareUpgradeCard = (props: Props) => {
  const { title, children, price, accept, decline, onAccept, onClose } = props;
  const t = useTranslations();
  const isBusy = useIsBusy();
  return (
    <OverlayModalWrapper
      visible
      title={title}
      count={2}
      onPress={() => (isBusy ? undefined : onClose())}
    >
      <View style={styles.body}>
        <Text variant="heading">{t('NATIVE_APP_BNK_MODAL_UPGRADE_SEAT_TITLE')}</Text>
        <Benefit
          icon="UPGRADE_BENEFIT_EXTRA_BAGS"
          text={t('NATIVE_APP_BKN_MODAL_UPG_BAGS_BEN')}
          more={t('NATIVE_APP_BKN_MODAL_UPG_BAGS_WEIGHT')}
        />
        <Benefit
          icon="UPGRADE_BENEFIT_DIAMOND"
          text={t('NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_LIGHT_4')}
        />
        <Benefit icon="UPGRADE_BENEFIT_CUTLERY" text={t('NATIVE_APP_BKN_MODAL_UPG_MENU_BEN')} />
        {children}
        <AmountRow
          name={<Text>{price.name}</Text>}
          amount={<Text variant="figure">{price.amount}</Text>}
        />
        <ButtonGeneral
          size="big"
          isLoading={isBusy}
          onPress={() => (isBusy ? undefined : onAccept())}
        >
          {accept}
        </ButtonGeneral>
        <Link
          underline
          containerStyles={styles.link}
          onPress={() => (isBusy ? undefined : onClose())}
        >
          {decline}
        </Link>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  body: { gap: 14, padding: 20, paddingTop: 8 },
  link: { alignSelf: 'center' },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { openDocumentSite } from '#/components/trip/document-notices/openDocumentSite';
import { colors } from '#/config/theme';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDocumentCheck } from '#/models/trips/legTravelers';
import { getStorefrontSsrAdocFlag } from '#/store/trips/tripStatus';

interface Props {
  pnr: PNRUIModel;
  legCode: string;
  isManageBooking: boolean;
}

export const UnverifiedDocuments = ({ pnr, legCode, isManageBooking }: Props) => {
  const t = useTranslations();
  const isCheckEnabled = useSelector(getStorefrontSsrAdocFlag);
  const [isRead, setIsRead] = useState(false);
  return (
    <OverlayModalWrapper
      visible={!isRead && getDocumentCheck(pnr, legCode, isCheckEnabled) === 'missing'}
      count={2}
      accessibilityLabel={t('NATIVE_CKN_APP_SSR_ADOC_NO_VERIFIED_DOCS')}
      showClose={false}
    >
      <View style={styles.header}>
        <Icon name="TRAVEL_REQUIREMENTS" color="QV_LIGHT_BLUE" size={24} lineHeight={24} />
        <Text variant="title" level={2} style={styles.title}>
          {t('NATIVE_CKN_APP_SSR_ADOC_NO_VERIFIED_DOCS')}
        </Text>
      </View>
      <View style={styles.content}>
        <Text>{t('NATIVE_CKN_APP_SSR_ADOC_WARNING_VALIDATE_DOCUMENTS')}</Text>
        <Link containerStyles={styles.link} onPress={openDocumentSite}>
          {t('NATIVE_CKN_APP_SSR_ADOC_VISIT_MICROSITE')}
        </Link>
        <ButtonGeneral
          size="big"
          iconRight="ARROW_RIGHT_2"
          iconColor="WHITE"
          iconSize={10}
          onPress={() => setIsRead(true)}
        >
          {t(
            isManageBooking
              ? 'NATIVE_MANAGEBOOKING_BUTTON'
              : 'NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN',
          )}
        </ButtonGeneral>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 64,
    paddingVertical: 8,
    paddingHorizontal: 20,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  title: { flex: 1 },
  content: { gap: 8, padding: 20 },
  link: { minHeight: 44 },
});

import { Image, StyleSheet, View } from 'react-native';

import { IconRecoveryInformation } from '#/components/controls/svg-icons';
import { ConfirmFooter } from '#/components/page/ConfirmFooter';
import { Page } from '#/components/page/Page';
import { Text, useTranslations } from '#/components/text';
import { WheelchairNotice } from '#/components/trip/WheelchairNotice';
import type { PropsOf } from '#/config/ScreenProps';
import { images } from '#/config/theme/images';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { needsWheelchair } from '#/models/trips/restrictedServices';
import type { MigrationDoc } from '#/services/CmsService';

import { WhiteHeader } from '../shared/WhiteHeader';
import { BoardingProcess } from './BoardingProcess';
import { DestinationDocuments } from './DestinationDocuments';
import { RequirementCard } from './RequirementCard';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_MIGRATION_DOCS: {
      leg: BookedLegUIModel;
      documents: readonly MigrationDoc[];
      travelers: readonly BookedTraveler[];
      shouldShowBoardingProcessInfo: boolean;
      onAccept: (componentId: string) => unknown;
      onCancel: (componentId: string) => unknown;
    };
  }
}

const DestinationRequirements = (
  props: PropsOf<'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_MIGRATION_DOCS'>,
) => {
  const { componentId, leg, documents, travelers, shouldShowBoardingProcessInfo } = props;
  const { onAccept, onCancel } = props;
  const t = useTranslations();
  // If the leg arrives in several countries, the text of a single one does not apply.
  const countryRecord =
    documents.length === 1 && documents[0]?.useDefault !== 'true' ? documents[0] : undefined;
  return (
    <Page
      footer={
        <ConfirmFooter
          accept={{ onPress: () => onAccept(componentId) }}
          onCancel={() => onCancel(componentId)}
        >
          <Text variant="caption" tone="secondary">
            {t('NATIVE_MIGRATION_DOCS_BOTTOM_TERMS')}
          </Text>
        </ConfirmFooter>
      }
    >
      <WhiteHeader>
        <View style={styles.heading}>
          <Image source={images.ALERT_YELLOW} accessible={false} style={styles.sign} />
          <Text tone="secondary" style={styles.text}>
            {t('NATIVE_MIGRATION_DOCS_HEADER_HEADING')}
          </Text>
        </View>
        <Text variant="heading" size={32} level={1}>
          {t('NATIVE_MIGRATION_DOCS_HEADER_TITLE')}
        </Text>
      </WhiteHeader>
      <DestinationDocuments countryRecord={countryRecord} />
      {/* Travelers with a wheelchair board before the others. */}
      {shouldShowBoardingProcessInfo && !travelers.some(needsWheelchair) && (
        <BoardingProcess leg={leg} countryRecord={countryRecord} />
      )}
      <WheelchairNotice leg={leg} travelers={travelers} />
      <RequirementCard
        icon={<IconRecoveryInformation width={34} height={34} />}
        title={t('NATIVE_CKI_APP_PNR_LU_BN_TITLE')}
        text={t('NATIVE_CKI_APP_PNR_LU_BN_CONT')}
      />
    </Page>
  );
};

export default DestinationRequirements;

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  sign: { width: 20, height: 20, resizeMode: 'contain' },
  text: { flex: 1 },
});

import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import Card from '#/components/layout/card/Card';
import { FittedImage } from '#/components/layout/FittedImage';
import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { Page } from '#/components/page/Page';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { fetchBoardingPasses } from '#/store/trips/fetchBoardingPasses';

import { getNoBoardingPassText } from './noBoardingPass';
import { SendPasses } from './SendPasses';
import { usePassFailure } from './useLegPasses';

interface Props {
  pnrCode: string;
  legCode: string;
  leg?: BookedLegUIModel | null;
}

export const NoPasses = ({ pnrCode, legCode, leg }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isLoading = useSelector(({ boardingPass }: RootState) => boardingPass.loading);
  const reason = getNoBoardingPassText(usePassFailure(pnrCode, legCode));
  if (isLoading) return <LoadingIndicator />;
  const message = t(reason ?? 'NATIVE_BOARDING_PASS_EMPTY');
  return (
    <Page style={styles.page}>
      <Card padding={0} style={styles.card}>
        <FittedImage source={images.INFO_MODAL_HEADER} />
        <View style={styles.text}>
          {reason && <Icon name="WARNING" color="QV_BRAND_BLUE" size={28} lineHeight={28} />}
          <LiveRegion message={message}>
            <Text variant="title" center level={2}>
              {message}
            </Text>
          </LiveRegion>
          {!reason && (
            <ButtonGeneral
              type="outline"
              color="QV_LIGHT_BLUE"
              requireInternet
              onPress={() => dispatch(fetchBoardingPasses({ pnrCode, legCode }))}
            >
              {t('NATIVE_BOARDING_PASS_RETRY')}
            </ButtonGeneral>
          )}
        </View>
      </Card>
      {!reason && (
        <Card padding={16}>
          <SendPasses {...{ pnrCode, legCode, leg }} />
        </Card>
      )}
    </Page>
  );
};

const styles = StyleSheet.create({
  page: { justifyContent: 'center', backgroundColor: colors.QV_BRAND_BLUE },
  card: { overflow: 'hidden' },
  text: { alignItems: 'center', gap: 16, padding: metrics.padding },
});

import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { IconWarning } from '#/components/controls/svg-icons';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { createKeyboardSubmit } from '#/components/form/createKeyboardSubmit';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { lazyTranslation, useFormik } from '#/components/form/useFormik';
import { asText } from '#/components/form/validation/fieldValidator';
import { toSchemaTest } from '#/components/form/validation/schema';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { images } from '#/config/theme/images';
import { setFFNAssociation } from '#/flows/actions/ffnAssociation';
import { Navigation } from '#/platform/navigation';
import type { RecentFFN } from '#/reducers/recentFFN';
import type { AppDispatch } from '#/store/asyncActions';
import { addRecentFFN } from '#/store/profile/recentFFNActions';
import { getMember } from '#/store/sessionSelectors';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ADD_FNN: { pnrCode: string };
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  pnrCode: string;
}

const names = { program: 'program', frequentFlyerNumber: 'frequentFlyerNumber' };

const tables = {
  keys: names,
  names,
  labels: {
    program: lazyTranslation('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_LQ'),
    frequentFlyerNumber: lazyTranslation('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_FFN'),
  },
  placeholders: { frequentFlyerNumber: () => '100200300' },
  // With a limit, the field would shorten a wrong number to one that looks valid.
  max: {},
  disabledKeys: {},
};

const validateNumber = toSchemaTest((value) => {
  const number = asText(value).trim();
  if (number === '') return 'NATIVE_MY_TRIPS_ADD_FFN_EMPTY';
  return /^\d{9,11}$/.test(number) ? undefined : 'NATIVE_MY_TRIPS_ADD_FFN_INVALID';
});

const initialValues = { program: 'Norvane Rewards', frequentFlyerNumber: '' };
const validationSchema = { frequentFlyerNumber: validateNumber(names.frequentFlyerNumber) };

const RejectionNotice = () => {
  const t = useTranslations();
  const title = t('NATIVE_MY_TRIPS_ADD_FFN_ERROR_TITLE');
  return (
    <LiveRegion role="alert" message={title} style={styles.refusal}>
      <View style={styles.refusalHead}>
        <Image accessible={false} source={images.CARDS_WARNING} style={styles.refusalPicture} />
        <Text variant="strong">{title}</Text>
      </View>
      <Text tone="error">{t('NATIVE_MY_TRIPS_ADD_FFN_ERROR_MESSAGE')}</Text>
    </LiveRegion>
  );
};

/** The member enters their number here if adding it automatically has failed. */
const AddFrequentFlyerNumber = ({ componentId, dispatch, pnrCode }: Props) => {
  const t = useTranslations();
  const lastName = useSelector(getMember)?.passengerData?.lastName ?? '';
  const form = useSchemaForm({ initialValues, validationSchema });
  const inputs = useFormik(form, tables);
  const [hasFailed, setHasFailed] = useState(false);
  const close = () => NavigationService.dismissOverlay(componentId);

  const [isAdding, add] = useAsyncCallback(async () => {
    setHasFailed(false);
    const frequentFlyerNumber = asText(form.values.frequentFlyerNumber).trim();
    const isAdded = await dispatch(setFFNAssociation({ pnrCode, frequentFlyerNumber, lastName }));
    const saveResult = (ffnAssociation: RecentFFN['ffnAssociation']) =>
      dispatch(addRecentFFN({ pnr: pnrCode, date: new Date(), ffnAssociation }));
    if (isAdded) {
      saveResult('SUCCESS');
      await close();
    } else if (Navigation.isOverlay(componentId)) setHasFailed(true);
    // If the user has closed the form, My trips shows the failure.
    else saveResult('FAIL');
  });

  return (
    <OverlayFrame
      visible
      accessibilityLabel={t('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_TITLE')}
      closeButtonColor="QV_BRAND_BLUE"
      onPress={close}
      onBack={close}
    >
      <View style={styles.content}>
        <IconWarning width={95} height={88} style={styles.image} />
        <Text tone="secondary" center>
          {t('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_SUBTITLE')}
        </Text>
        <Text variant="heading" level={2} center style={styles.title}>
          {t('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_TITLE')}
        </Text>
        <FormikUIInputText
          {...inputs.getInputTextProps('program', { editable: false })}
          clearButton={false}
          icon="ARROW_DOWN"
          showValidationIcon={false}
        />
        <FormikUIInputText
          {...inputs.getInputTextProps('frequentFlyerNumber', { editable: !isAdding })}
          keyboardType={KeyboardTypes.NUMERIC}
          onSubmitEditing={createKeyboardSubmit(form.isValid && !isAdding, add)}
        />
        {hasFailed && <RejectionNotice />}
        <ButtonGeneral
          disabled={!form.isValid || isAdding}
          isLoading={isAdding}
          onPress={add}
          requireInternet
          size="big"
        >
          {t('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_ADD')}
        </ButtonGeneral>
      </View>
    </OverlayFrame>
  );
};

export default AddFrequentFlyerNumber;

const styles = StyleSheet.create({
  content: { padding: 20, paddingTop: 28 },
  image: { alignSelf: 'center', marginBottom: 16 },
  title: { marginTop: 4, marginBottom: 16 },
  refusal: { gap: 8, marginBottom: 20 },
  refusalHead: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  refusalPicture: { width: 40, height: 40 },
});

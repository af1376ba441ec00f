import { useState } from 'react';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { useSchemaForm } from '#/components/form/engine/useSchemaForm';
import { KeyboardTypes } from '#/components/form/keyboardTypes';
import { sendByKey } from '#/components/form/sendByKey';
import { FormikUIInputText } from '#/components/form/text/FormikUIInputText';
import { text, useFormik } from '#/components/form/useFormik';
import { asText } from '#/components/form/validation/fieldValidator';
import { testOf } from '#/components/form/validation/schema';
import { Notice } from '#/components/page/Notice';
import { Page } from '#/components/page/Page';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import { setFFNAssociation } from '#/flows/actions/ffnAssociation';
import { addRecentFFN } from '#/store/api/recentFFNActions';
import type { AppDispatch } from '#/store/asyncActions';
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
    program: text('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_LQ'),
    frequentFlyerNumber: text('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_FFN'),
  },
  placeholders: { frequentFlyerNumber: () => '100200300' },
  max: { frequentFlyerNumber: 11 },
  disabledKeys: {},
};

const findError = testOf((value) => {
  const number = asText(value).trim();
  if (number === '') return 'NATIVE_MY_TRIPS_ADD_FFN_EMPTY';
  return /^\d{9,11}$/.test(number) ? undefined : 'NATIVE_MY_TRIPS_ADD_FFN_INVALID';
});

const initialValues = { program: 'Norvane Club Altiva', frequentFlyerNumber: '' };
const validationSchema = { frequentFlyerNumber: findError(names.frequentFlyerNumber) };

/** Adds a member's number to a trip by hand, once the airline has refused to do it by itself. */
const AddNumber = ({ componentId, dispatch, pnrCode }: Props) => {
  const t = useTexts();
  const lastName = useSelector(getMember)?.passengerData?.lastName ?? '';
  const form = useSchemaForm({ initialValues, validationSchema });
  const inputs = useFormik(form, tables);
  const [hasFailed, setFailed] = useState(false);

  const [isAdding, add] = useWork(async () => {
    setFailed(false);
    const frequentFlyerNumber = asText(form.values.frequentFlyerNumber).trim();
    const isTaken = await dispatch(setFFNAssociation({ pnrCode, frequentFlyerNumber, lastName }));
    if (!isTaken) {
      setFailed(true);
      return;
    }
    dispatch(addRecentFFN({ pnr: pnrCode, date: new Date(), ffnAssociation: 'SUCCESS' }));
    await NavigationService.dismissModal(componentId);
  });

  return (
    <Page ground="white">
      <Text variant="heading" level={2}>
        {t('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_SUBTITLE')}
      </Text>
      <FormikUIInputText
        {...inputs.getInputTextProps('program', { editable: false })}
        clearButton={false}
        showValidationIcon={false}
      />
      <FormikUIInputText
        {...inputs.getInputTextProps('frequentFlyerNumber', { editable: !isAdding })}
        keyboardType={KeyboardTypes.NUMERIC}
        onSubmitEditing={sendByKey(form.isValid && !isAdding, add)}
      />
      {hasFailed && (
        <Notice kind="failure" title={t('NATIVE_MY_TRIPS_ADD_FFN_ERROR_TITLE')}>
          {t('NATIVE_MY_TRIPS_ADD_FFN_ERROR_MESSAGE')}
        </Notice>
      )}
      <ButtonGeneral
        disabled={!form.isValid || isAdding}
        isLoading={isAdding}
        onPress={add}
        requireInternet
        size="big"
      >
        {t('NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_ADD')}
      </ButtonGeneral>
    </Page>
  );
};

AddNumber.navigatorOptions = screenBar({
  title: 'NATIVE_MY_TRIPS_ADD_FFN_MANUALLY_TITLE',
  hasCross: true,
});

export default AddNumber;

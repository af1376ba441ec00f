/*
 * Searches by origin, destination and day. useSearchForm supplies the values and input props and
 * receives the parent's callback through props. The form adds the rules between the two airports:
 * a new origin clears the destination, and once both are set a button swaps them.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { FormikUISelectAirport } from '#/components/form/FormikUISelectAirport';
import { FormTabContent } from '#/components/form/FormTabContent';
import { FormikUIInputSegmented } from '#/components/form/segmented/FormInputSegmented';
import Icon from '#/components/controls/icon/Icon';
import { SwapButton } from '#/components/controls/SwapButton';
import { useTranslations } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import { daysTypes } from '#/models/forms/searchDays';

import { Styles } from './FlightStatusForm.styles';
import { type SearchFormProps, useSearchForm } from './useSearchForm';

const PAGE_NAME = 'flightStatus';
/**
 * Space kept free at the right of the destination field, slightly more than the 44 wide swap
 * button placed there.
 */
const SWAP_BUTTON_WIDTH = 48;

/**
 * A function rather than a constant, so the labels are translated when the form renders and not
 * when the module loads.
 */
const getDayOptions = () =>
  [daysTypes.TODAY, daysTypes.TOMORROW].map((day) => ({
    value: day,
    label: TranslateManager.get(`NATIVE_FLIGHTSTATUS_${day}`),
  }));

/**
 * With memo, the form is not rendered again by its parent while the props stay the same; the
 * parent passes a stable callback and fixed initial values to make this work.
 */
export const StatusByAirportsForm = memo((props: SearchFormProps) => {
  const t = useTranslations();
  const { form, values, inputs } = useSearchForm(props, ['origin', 'destination']);
  const { origin, destination } = values;
  const { setFieldValue, setFieldTouched } = form;

  const originProps = inputs.getInputTextProps('origin');
  // Wraps the field's own onChange, which still runs first to store the new origin.
  const changeOrigin = (airport: unknown) => {
    originProps.input.onChange(airport);
    // There may be no flight to the destination from the new origin.
    setFieldTouched('destination', false, false);
    // Validation was held back in the call above and is left to this one, when the destination is
    // already cleared.
    setFieldValue('destination', '');
  };
  // Sets the fields directly, since changeOrigin would clear the destination. Both values come
  // from the current render, so MEX to CUN becomes CUN to MEX although origin is overwritten
  // first. Validation is skipped for both steps.
  const swap = () => {
    setFieldValue('origin', destination, false);
    setFieldValue('destination', origin, false);
  };

  return (
    <FormTabContent>
      <FormikUISelectAirport
        innerProps={{ ...originProps, input: { ...originProps.input, onChange: changeOrigin } }}
        origin={origin && origin.code}
        originPageName={PAGE_NAME}
      />
      <View>
        <FormikUISelectAirport
          innerProps={inputs.getInputTextProps('destination', {
            marginRightIconCheck: SWAP_BUTTON_WIDTH,
          })}
          origin={origin && origin.code}
          originPageName={PAGE_NAME}
        />
        {origin && destination && (
          <SwapButton from={origin.city} to={destination.city} onPress={swap} style={Styles.swap}>
            <View style={Styles.swapCircle}>
              <Icon color="ANCILLARY_LIGHT_BLUE" lineHeight={18} name="TRANSIT_RETURN" size={18} />
            </View>
          </SwapButton>
        )}
      </View>
      <FormikUIInputSegmented
        {...inputs.getInputSegmentedProps('dayOfSearch')}
        label={t('NATIVE_CHOOSE_A_DATE')}
        options={getDayOptions()}
      />
    </FormTabContent>
  );
});

import { memo, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useStableCallback } from '#/components/page/useStableCallback';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { fonts } from '#/config/theme';

import { FormikUIInputText, type FormikUIInputTextProps } from './text/FormikUIInputText';

export interface SelectedAirport {
  code: string;
  city?: string;
  country?: string;
}

interface Props {
  innerProps: FormikUIInputTextProps;
  origin: string;
  originPageName: string;
}

const formatAirport = (airport: unknown): string => {
  const { city, code } = (airport || {}) as Partial<SelectedAirport>;
  return city ? `${city}  |  ${code}` : '';
};

/** Delays the error of an empty field until the picker covers it. */
const PICKER_OPEN_DELAY_MS = 500;

const FormikUISelectAirportView = ({ innerProps, origin, originPageName }: Props) => {
  const { input = {}, enabledOnPress = true, name } = innerProps;
  const blurTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(blurTimer.current), []);

  const selectAirport = useStableCallback((airport: SelectedAirport) => {
    input.onBlur?.(false);
    input.onChange?.(airport);
  });
  const open = useStableCallback(() => {
    blurTimer.current = setTimeout(() => input.onBlur?.(), PICKER_OPEN_DELAY_MS);
    void NavigationService.showModal({
      screen: ScreenNames.AIRPORTS_MODAL,
      passProps: {
        type: name === 'destination' ? 'destination' : 'origin',
        origin,
        originPageName,
        onItemSelected: (choice) => {
          if (!('flightType' in choice)) selectAirport(choice);
        },
      },
    });
  });

  const airportText = formatAirport(input.value);
  return (
    <FormikUIInputText
      {...innerProps}
      clearButton={false}
      editable={false}
      input={{ ...input, value: airportText }}
      onPress={enabledOnPress ? open : undefined}
      specialStyleRules={airportText ? styleRules : undefined}
    />
  );
};

export const FormikUISelectAirport = memo(FormikUISelectAirportView);

const styles = StyleSheet.create({
  city: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  code: { fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT },
});

const styleRules = { separator: '|', styles: [styles.city, styles.code] };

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
  /** Of `getInputTextProps`. */
  innerProps: FormikUIInputTextProps;
  /** Code of the origin chosen so far. */
  origin: string;
  originPageName: string;
}

const formatAirport = (airport: unknown): string => {
  const { city, code } = (airport || {}) as Partial<SelectedAirport>;
  return city ? `${city}  |  ${code}` : '';
};

/** The error for a field left empty waits until the picker covers it. */
const PICKER_OPEN_DELAY_MS = 500;

const FormikUISelectAirportView = ({ innerProps, origin, originPageName }: Props) => {
  const { input = {}, enabledOnPress = true, name } = innerProps;
  const touching = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(touching.current), []);

  const choose = useStableCallback((airport: SelectedAirport) => {
    input.onBlur?.(false);
    input.onChange?.(airport);
  });
  const open = useStableCallback(() => {
    touching.current = setTimeout(() => input.onBlur?.(), PICKER_OPEN_DELAY_MS);
    void NavigationService.showModal({
      screen: ScreenNames.AIRPORTS_MODAL,
      passProps: {
        type: name === 'destination' ? 'destination' : 'origin',
        origin,
        originPageName,
        onItemSelected: (choice) => {
          if (!('flightType' in choice)) choose(choice);
        },
      },
    });
  });

  const shown = formatAirport(input.value);
  return (
    <FormikUIInputText
      {...innerProps}
      clearButton={false}
      editable={false}
      input={{ ...input, value: shown }}
      onPress={enabledOnPress ? open : undefined}
      specialStyleRules={shown ? styleRules : undefined}
    />
  );
};

/** A field of a schema form whose airport is chosen from a list on a page of its own. */
export const FormikUISelectAirport = memo(FormikUISelectAirportView);

const styles = StyleSheet.create({
  city: { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  code: { fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT },
});

const styleRules = { separator: '|', styles: [styles.city, styles.code] };

import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { useSchemaForm } from './engine/useSchemaForm';
import { FormikUIInputPhone } from './FormikUIInputPhone';
import { useFormik } from './useFormik';
import { validationTests } from './validation/validationTests';

const countryContent = [
  { code: '52', name: 'México', value: 'MX' },
  { code: '1', name: 'Canadá', value: 'CA' },
  { code: '1', name: 'Estados Unidos', value: 'US' },
];

const keys = { isoCode: 'isoCode', phoneNumber: 'phoneNumber' } as const;
const tables = {
  keys,
  names: { isoCode: 'phone.isoCode', phoneNumber: 'phone.phoneNumber' },
  labels: { phoneNumber: () => 'Teléfono' },
  placeholders: {},
  max: {},
  disabledKeys: {},
};

test('an optional phone is understood with its country code, and can be taken back', () => {
  let form: ReturnType<typeof useSchemaForm>;
  const Page = () => {
    form = useSchemaForm({
      initialValues: {},
      validationSchema: {
        phone: {
          phoneNumber: validationTests.yupPhoneTest('phone.phoneNumber', { countryContent }),
        },
      },
    });
    const inputs = useFormik(form, tables);
    return (
      <FormikUIInputPhone
        {...inputs.getInputPhoneProps({ key: 'isoCode' }, { key: 'phoneNumber' })}
        countryContent={countryContent}
        originPageName="test"
        storefront="mx"
      />
    );
  };
  render(<Page />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Teléfono'), text);

  type('+1 512 555 0123');
  expect(form!.values.phone).toEqual({ isoCode: 'US', phoneNumber: '512 555 0123' });
  expect(form!.isValid).toBe(true);
  type('');
  expect(form!.isValid).toBe(true);
  screen.getByText('(+1)');
  type('+52 1 55 1234 5678');
  expect(form!.values.phone).toEqual({ isoCode: 'MX', phoneNumber: '55 1234 5678' });
  type('+1 512 555 0123');
  type('1 (512) 555-0124');
  expect(form!.values.phone).toEqual({ isoCode: 'US', phoneNumber: '(512) 555-0124' });

  const typeFast = screen.getByLabelText('Teléfono').props.onChangeText;
  act(() => ['5', '55', '(512) 555-0124'].forEach(typeFast));
  expect(form!.values.phone).toEqual({ isoCode: 'US', phoneNumber: '(512) 555-0124' });
});

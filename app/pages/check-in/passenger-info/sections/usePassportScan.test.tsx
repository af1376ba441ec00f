import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { openPassportScannerRequestingPermissions } from '#/components/form/camera/openDocumentScanner';
import { createTestStore } from '#/components/page/pageTestUtils';

import { usePassportScan } from './usePassportScan';

const formValues: Record<string, unknown> = {
  passportNumber: 'G1234567',
  passportIssuer: 'MX',
  passportResidence: 'US',
};

jest.mock('#/components/form/camera/openDocumentScanner');
jest.mock('#/components/form/camera/ScanButton', () => ({ useCanScanDocuments: () => true }));
jest.mock('../PassengerContext', () => ({ usePassenger: () => ({}) }));
jest.mock('#/components/form/engine/withForm', () => ({
  useFormController: () => ({
    change: (field: string, value: unknown) => (formValues[field] = value),
    getValues: () => formValues,
    isChanged: () => true,
    setNotes: () => undefined,
  }),
}));

test('a scan keeps the country of residence and the fields that the camera could not read', async () => {
  const store = createTestStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const { result } = renderHook(usePassportScan, { wrapper });
  await result.current!.scan();
  const [{ onPassportScanSuccess }] = jest.mocked(openPassportScannerRequestingPermissions).mock
    .lastCall!;
  const passport = { passportNumber: 'G12345678', passportIssuer: '', passportNationality: 'MX' };
  act(() => onPassportScanSuccess({ ...passport, passportExpiry: '2031-08-20' }));
  expect(formValues).toMatchObject({
    passportNumber: 'G12345678',
    passportIssuer: 'MX',
    passportResidence: 'US',
  });
});

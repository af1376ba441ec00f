import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { DocumentKind } from '../shared/profileSections';
import { useScanHint } from './useScanHint';

test.each([
  ['passport', false],
  ['visa', true],
] as const)('after a scan, the next form for a %s shows the hint: %s', async (kind, isShown) => {
  const closedHints = new Set<DocumentKind>();
  const openForm = async () => {
    const { result } = renderHook(() => useScanHint('member', { kind, suffix: '' }, closedHints));
    await act(async () => {});
    return result;
  };
  const form = await openForm();
  await waitFor(() => expect(form.current.isShown).toBe(true));
  act(() => form.current.hide());
  expect(form.current.isShown).toBe(false);
  expect((await openForm()).current.isShown).toBe(isShown);
});

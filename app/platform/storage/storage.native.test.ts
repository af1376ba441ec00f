/*
 * Checks that entries and files stay in step when texts are replaced, removed or fail to be
 * written.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { files } from './fileSystemTestUtils';
import { storage } from './storage.native';

/**
 * Twice the length that still fits in an entry, so these texts go to files.
 */
const long = (letter: string) => letter.repeat(20_000);

// Replacing trip also deletes the file that the previous test left, so each test starts with one
// file.
beforeEach(() => storage.setMany({ trip: long('a'), name: 'Ana' }));

it('stores long texts in files, and deletes each file when its text is replaced or removed', async () => {
  expect(await storage.getMany(['trip', 'name'])).toEqual({ trip: long('a'), name: 'Ana' });
  expect((await AsyncStorage.getItem('trip'))!.length).toBeLessThan(100);
  await storage.setItem('trip', long('b'));
  expect(await storage.getItem('trip')).toBe(long('b'));
  expect(files.size).toBe(1);
  await storage.removeItem('trip');
  expect(files.size).toBe(0);
});

it('keeps the old text and deletes the new file when a write fails', async () => {
  // The entry fails after its file has been written, which leaves a new file to clean up.
  jest.mocked(AsyncStorage.multiSet).mockRejectedValueOnce(new Error('full'));
  await expect(storage.setItem('trip', long('b'))).rejects.toThrow('full');
  expect(await storage.getItem('trip')).toBe(long('a'));
  expect(files.size).toBe(1);
});

it('removes a file of an earlier run that belongs to no entry', async () => {
  await storage.setItem('trip', long('b'));
  // The part before the dash is read as 1 ms after the start of 1970, long before this run.
  files.set('document/storage/1-former', long('c'));
  await storage.removeOrphanedFiles();
  expect([...files.values()]).toEqual([long('b')]);
});

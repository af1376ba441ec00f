import { showDialog } from '#/platform/dialog';
import { outside } from '#/platform/outside';

import { askForComments } from './askForComments';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

test('tells where to leave comments only where there is no form for them', async () => {
  const showForm = jest.spyOn(outside.feedbackForms, 'showForm').mockReturnValueOnce(true);
  await askForComments('en');
  expect(showForm).toHaveBeenCalledTimes(1);
  expect(showDialog).not.toHaveBeenCalled();
  await askForComments('en');
  expect(showDialog).toHaveBeenCalledTimes(1);
});

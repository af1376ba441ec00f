import { showDialog } from '#/platform/dialog';
import { externalServices } from '#/platform/external-services';

import { openFeedbackForm } from './openFeedbackForm';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

test('shows where else to send comments only if the feedback form is unavailable', async () => {
  const showForm = jest.spyOn(externalServices.feedbackForms, 'showForm').mockReturnValueOnce(true);
  await openFeedbackForm('en');
  expect(showForm).toHaveBeenCalledTimes(1);
  expect(showDialog).not.toHaveBeenCalled();
  await openFeedbackForm('en');
  expect(showDialog).toHaveBeenCalledTimes(1);
});

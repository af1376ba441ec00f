import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { CmsService } from '#/services/CmsService';

import FAQ from '.';

const getFaq = jest.spyOn(CmsService, 'getFaq');

const open = async () => {
  const dispatch = jest.fn();
  render(<FAQ componentId="faq" dispatch={dispatch} language="en" />);
  await act(async () => {});
  return dispatch;
};

test('one answer is open at a time', async () => {
  getFaq.mockResolvedValue({
    components: [1, 2].map((n) => ({ title: `Question ${n}`, text: `Answer ${n}` })),
  });
  const dispatch = await open();
  const press = (title: string) => fireEvent.press(screen.getByText(title));

  press('Question 1');
  expect(screen.getByText('Answer 1')).toBeTruthy();
  press('Question 2');
  expect(screen.queryByText('Answer 1')).toBeNull();
  press('Question 2');
  expect(screen.queryByText(/Answer/)).toBeNull();
  expect(
    dispatch.mock.calls
      .map(([{ type, payload }]) => type === 'FAQ_SELECT' && payload.clickAction)
      .filter(Boolean),
  ).toEqual(['Question 1', 'Question 2', 'Question 2']);
});

test('questions that did not come can be asked for again', async () => {
  getFaq.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({
    components: [{ title: 'Question', text: 'Answer' }],
  });
  await open();
  await act(async () => fireEvent.press(screen.getAllByRole('button')[0]!));
  expect(screen.getByText('Question')).toBeTruthy();
});

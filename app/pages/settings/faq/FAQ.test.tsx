import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { CmsService } from '#/services/CmsService';

import FAQ from './FAQ';

const getFaq = jest.spyOn(CmsService, 'getFaq');

test('opens one answer at a time', async () => {
  getFaq.mockResolvedValue({
    components: [1, 2].map((n) => ({ title: `Question ${n}`, text: `Answer ${n}` })),
  });
  const { sent } = await renderPage(FAQ);
  const press = (title: string) => fireEvent.press(screen.getByText(title));

  const getOpenItems = () => screen.queryAllByRole('button', { expanded: true });

  press('Question 1');
  expect(screen.getByText('Answer 1')).toBeTruthy();
  press('Question 2');
  expect(getOpenItems()).toHaveLength(1);
  expect(screen.getByText('Answer 2')).toBeTruthy();
  press('Question 2');
  expect(getOpenItems()).toEqual([]);
  const selections = sent.filter(({ type }) => type === 'FAQ_SELECT');
  expect(selections).toMatchObject(
    ['Question 1', 'Question 2', 'Question 2'].map((clickAction) => ({ payload: { clickAction } })),
  );
});

test('the user can load the questions again after a failure', async () => {
  getFaq.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({
    components: [{ title: 'Question', text: 'Answer' }],
  });
  await renderPage(FAQ);
  await act(async () => fireEvent.press(screen.getByText('Try again')));
  expect(screen.getByText('Question')).toBeTruthy();
});

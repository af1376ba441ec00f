import { invalidatePendingRequests, promiseCallDebounce } from './promiseCallDebounce';

test('whoever asks after a change joins no question from before it, and later ones join theirs', async () => {
  const answers: ((answer: string) => void)[] = [];
  const ask = () =>
    promiseCallDebounce({ trip: 'A' }, () => new Promise<string>((answer) => answers.push(answer)));
  const before = [ask(), ask()];
  invalidatePendingRequests();
  const after = ask();
  answers[0]!('without passes');
  expect(await Promise.all(before)).toEqual(['without passes', 'without passes']);
  const joined = ask();
  answers[1]!('with passes');
  expect(await Promise.all([after, joined])).toEqual(['with passes', 'with passes']);
});

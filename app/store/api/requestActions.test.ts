import { createRequestActionCreators, performRequestAction } from './requestActions';

test('words in the former language change nothing, however late they come', async () => {
  const requestActionsCreators = createRequestActionCreators({
    REQUEST: 'WORDS_REQUEST',
    SUCCESS: 'WORDS_SUCCESS',
    FAILURE: 'WORDS_FAILURE',
  });
  const answers = new Map<string, () => void>();
  const service = (language: string) =>
    new Promise((resolve) => answers.set(language, () => resolve(language)));
  const dispatch = jest.fn();
  const ask = (serviceParams: string) =>
    performRequestAction({ requestActionsCreators, service, serviceParams })(dispatch, jest.fn());
  const asked = [ask('es'), ask('en')];
  answers.get('en')!();
  answers.get('es')!();
  await Promise.all(asked);
  const taken = dispatch.mock.calls
    .map(([action]) => action)
    .filter(({ type }) => type === 'WORDS_SUCCESS');
  expect(taken).toMatchObject([{ payload: { response: 'en' } }]);
});
